/**
 * Holds the fixed choices for customers and their cars; the colours are plain texts, the others
 * pair a value with the label that users read.
 */
export const CUSTOME_TYPE = [
  { value: 'person', label: '个人' },
  { value: 'company', label: '公司' },
  { value: 'government', label: '政府单位' },
  { value: 'other', label: '其他' },
]

export const CUSTOME_SOURCE = [
  { value: 'ZRJD', label: '自然进店' },
  { value: 'B2CSC', label: 'B2C商城' },
  { value: 'WLYL', label: '网络引流' },
  { value: 'WBDL', label: '外部导入' },
  { value: 'QT', label: '其他' },
]

/**
 * The kind serves as both: 'A1' becomes { value: 'A1', label: 'A1' }.
 */
export const DRIVING_LICENSE = ['A1', 'A2', 'A3', 'B1', 'B2', 'C1', 'C2', 'C3', 'C4'].map(
  (kind) => ({ value: kind, label: kind }),
)

/** Colours of cars. */
export const colorList = [
  '红',
  '白',
  '黑',
  '蓝',
  '灰',
  '银',
  '黄',
  '粉',
  '香槟',
  '紫',
  '绿',
  '其他',
]
