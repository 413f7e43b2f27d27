import type { FormInstance } from 'vant'

/** Whether all of a form's rules hold. Else it shows the first field that breaks one. */
export const isFilledIn = (form: FormInstance) =>
  form.validate().then(
    () => true,
    ([{ name }]: [{ name: string }]) => {
      form.scrollToField(name, { block: 'center' })
      return false
    },
  )
