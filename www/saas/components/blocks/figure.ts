/** A labelled text or number, written as it is to be read: `formatPrice` and the like come before. */
export interface Figure {
  label: string
  value?: string | number | null
}
