import { visible } from '@shared/typedText'

/** A form's "required" is a rule of its own, so every check lets an empty value pass. */
const check = (pattern: RegExp) => (value: unknown) => {
  // Nobody could tell what is wrong with a stored name that has an invisible character.
  const text = visible(String(value ?? ''))
  return text.trim() === '' || pattern.test(text)
}

export const validateMobile = check(/^1\d{10}$/)
/** Fields take typed blanks off its ends; a stored name may still have them. */
export const validateName = check(/^\s*[A-Za-z\u4e00-\u9fa5]+\s*$/)
/** Names and numbers of papers: letters, digits, ideographs and a few signs. */
export const validatePermissionName = check(/^[\w/()（）【】[\]\u4e00-\u9fa5-]+$/)
export const validateLicensePlateNumber = check(/^[\w.\s\u4e00-\u9fa5\uf900-\ufa2d]{7,8}$/)
export const validateVehicleVIN = check(/^[A-Za-z\d]{17}$/)

/** 1, 2, 3 …, written without leading zeros. */
export const validInt = check(/^[1-9]\d*$/)
/** The same, or 0 in any spelling. */
export const validNonnegativInt = check(/^([1-9]\d*|0+(\.0+)?)$/)
export const validNonnegative = check(/^\d+(\.\d+)?$/)
export const validPositiveNum = check(/^(?=.*[1-9])\d+(\.\d+)?$/)
