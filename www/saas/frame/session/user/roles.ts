/**
 * Maps role codes to Chinese job titles; an unlisted code gives undefined.
 */
export const ROLE_TYPE: Record<string, string> = {
  JS000002: '老板',
  JS000003: '店长',
  JS000004: '前台',
  JS000005: '技师',
  JS000006: '督导',
}
