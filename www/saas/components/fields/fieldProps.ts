import type { FieldProps, FieldRule, FieldType } from 'vant'

/** What our fields hand on to the control kit's field, for the type checker. */
export interface KitFieldProps extends Partial<
  Omit<FieldProps, 'modelValue' | 'value' | 'readonly' | 'type' | 'rules'>
> {
  rules?: FieldRule[]
  onBlur?: (event: Event) => void
  onFocus?: (event: Event) => void
  onClear?: (event: Event) => void
}

/** What the fields built upon `vk-wrapped-field` hand on to it. */
export interface WrappedFieldProps extends KitFieldProps {
  type?: FieldType
  nonEditPlaceholder?: string
  readonly?: boolean
  editable?: boolean
}

export interface NumberFieldProps {
  /** In stored units; a numeric text comes back as a number. */
  value?: number | string | null
  /** The limits of what is typed, in stored units. */
  min?: number
  max?: number
  readonly?: boolean
}
