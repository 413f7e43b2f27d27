/**
 * Options for a choice of parts, each label with its number.
 */
export const PARAT_STANDARD = [
  { label: '原厂配件', value: 1 },
  { label: '品牌配件', value: 2 },
  { label: '同质配件', value: 3 },
  { label: '修复配件', value: 4 },
  { label: '其他', value: 5 },
]
