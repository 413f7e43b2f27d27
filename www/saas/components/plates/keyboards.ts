/** A key that does something else than write its text; `colspan` is its width in keys. */
export interface SpecialKey {
  id: 'delete'
  text: string
  colspan: number
  /** Whether the pressed key shows enlarged. */
  tip: boolean
}

export type KeyboardLayout = (string | SpecialKey)[][]

const deleteKey: SpecialKey = { id: 'delete', tip: false, text: '删除', colspan: 2 }

/** The provinces. */
export const cityList: KeyboardLayout = [
  [...'京沪浙苏粤鲁晋冀豫'],
  [...'川渝辽吉黑皖鄂湘赣'],
  [...'闽陕甘宁蒙津贵云桂'],
  [...'琼青新藏港澳'],
]

/** Characters that only special plates hold. */
export const outCityList: KeyboardLayout = [[...'港澳学警领']]

/** Letters. */
export const lettersList2: KeyboardLayout = [
  [...'QWERTYUIO'],
  [...'ASDFGHJKLP'],
  [...'ZXCVBNM', deleteKey],
]

/** Digits and letters. */
export const flagKeyList2: KeyboardLayout = [[...'1234567890'], ...lettersList2]
