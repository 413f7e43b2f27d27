import { useTemplateRef, watch } from 'vue'
import type { FormInstance } from 'vant'

/**
 * For forms that stand inside other pages, two side by side if need be. The page calls what this
 * gives, and the form exposes it; `<van-form ref="form">` holds the fields.
 */
export function useInnerForm<Item extends object>(
  record: () => Item,
  emit: (event: 'submit', record: Item) => void,
) {
  const form = useTemplateRef<FormInstance>('form')
  // A kept page gets another record: the faults of the one before are none of its own.
  watch(record, () => form.value?.resetValidation())

  /** Gives the record; with a fault in it, shows the first one and rejects. */
  async function validate() {
    try {
      await form.value!.validate()
    } catch (faults) {
      const [{ name }] = faults as [{ name: string }]
      form.value!.scrollToField(name, { block: 'center' })
      throw faults
    }
    return record()
  }

  const submit = () =>
    validate().then(
      (valid) => emit('submit', valid),
      () => {},
    )

  return { validate, submit }
}
