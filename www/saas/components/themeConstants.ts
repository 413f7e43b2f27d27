/**
 * Colours for what a page colours by its data: state words, chart series, dialog buttons. Styles
 * use the variables of `@shared/theme.css`; of these colours it lacks the greys.
 */
export const COLORS = {
  red: '#f95355',
  orange: '#ff7700',
  blue: '#1875f0',
  green: '#0dac72',
  grey: '#999',
  white: '#fff',
  lightGrey: '#666',
} as const
