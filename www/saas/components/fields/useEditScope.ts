import {
  computed,
  inject,
  type InjectionKey,
  type MaybeRefOrGetter,
  provide,
  reactive,
  toValue,
} from 'vue'

interface EditScope {
  edit: MaybeRefOrGetter<boolean | undefined>
  pickers: Record<string, boolean>
}

const key: InjectionKey<EditScope> = Symbol('edit scope')

/**
 * One line in the setup of a page or form: says whether its fields are edited or only viewed, and
 * gives the flags of its pickers. A tap on the `popover` field named `birthday` sets `birthday`:
 *
 *     const pickers = useEditScope(() => edit)
 *
 *     <vk-wrapped-field name="birthday" label="生日" :value="birthday" popover />
 *     <vk-date-picker v-model:visiable="pickers.birthday" @confirm="…" />
 *
 * Every field follows the nearest scope. What it is told itself (`edit`, `editable`, `disabled`,
 * `readonly`) can only lock it.
 */
export function useEditScope(edit: EditScope['edit'] = true) {
  const pickers = reactive<Record<string, boolean>>({})
  provide(key, { edit, pickers })
  return pickers
}

/** The scope within a field that consists of others: that of its form, unless `edit` locks it. */
export function useFieldScope(edit: () => boolean) {
  const form = theEditScope()
  const canEdit = computed(() => !!toValue(form.edit) && edit())
  return { canEdit, pickers: useEditScope(canEdit) }
}

export const theEditScope = (): EditScope => inject(key, { edit: true, pickers: {} })
