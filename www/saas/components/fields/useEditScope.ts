import { inject, type InjectionKey, type MaybeRefOrGetter, provide, reactive } from 'vue'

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
 */
export function useEditScope(edit: EditScope['edit'] = true) {
  const pickers = reactive<Record<string, boolean>>({})
  provide(key, { edit, pickers })
  return pickers
}

export const theEditScope = (): EditScope => inject(key, { edit: true, pickers: {} })
