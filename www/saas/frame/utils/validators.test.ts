/*
 * Runs each exported validator against values it must accept and values it must refuse, then
 * checks the two masks. The table of cases is typed by the module's own exports, so the validators
 * and their cases can't drift apart unnoticed by the type checker.
 */
import { expect, test } from '@rstest/core'
import { formatName, formatPhone } from './masks'
import * as module from './validators'

/**
 * A plain copy of the module's exports, whose keys serve as the names in the table.
 */
const validators = { ...module }

/**
 * A validator added without cases here is a type error.
 */
const cases: Record<keyof typeof validators, { valid: unknown[]; invalid: unknown[] }> = {
  validateMobile: { valid: ['13812345678', 13812345678], invalid: ['1381234567', '23812345678'] },
  validateName: { valid: ['王Li', '王Li ', '\u200e王'], invalid: ['王 Li', '王1'] },
  validatePermissionName: { valid: ['发票_A-1/（2）【3】[4]'], invalid: ['A 1', 'A#1'] },
  validateLicensePlateNumber: {
    valid: ['沪A12345', '粤BD12345'],
    invalid: ['沪A1234', '沪A1234567', '沪A-12345'],
  },
  validateVehicleVIN: {
    valid: ['LSVAA49J132047371'],
    invalid: ['LSVAA49J13204737', 'LSVAA49J13204737-'],
  },
  validInt: { valid: ['10', 7], invalid: ['0', '012', '1.5', '-1'] },
  validNonnegativInt: { valid: ['0', '00', '0.0', '10', 0], invalid: ['0.5', '012', '-1'] },
  validNonnegative: { valid: ['007.50', '0'], invalid: ['12.', '.5', '-1', '1e3'] },
  validPositiveNum: { valid: ['0.01', '10'], invalid: ['0.00', '0', '-1', '1.'] },
}

test.each(Object.entries(cases))('%s', (name, { valid, invalid }) => {
  const check = validators[name as keyof typeof validators]
  const passes = (values: unknown[]) => values.filter((value) => check(value))
  // The four blank values pass every check, since being required is a separate rule. Hence the
  // count is that of the valid ones plus 4.
  expect(passes([...valid, '', ' ', null, undefined])).toHaveLength(valid.length + 4)
  expect(passes(invalid)).toEqual([])
})

test('masks hide most of a phone number and of a name', () => {
  // A number of five digits has nothing from its eighth character on, so the text ends with the
  // asterisks.
  expect(['13812345678', '13812', '-', null].map(formatPhone)).toEqual([
    '138****5678',
    '138****',
    '-',
    '-',
  ])
  expect(['王小明', '王', '', undefined].map(formatName)).toEqual(['王**', '王', '-', '-'])
})
