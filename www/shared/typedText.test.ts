import { expect, test } from '@rstest/core'
import { tidyTyped } from './typedText'

type Options = Parameters<typeof tidyTyped>[1]

/** An input that has the focus, within a page that puts right what is typed into it. */
function openInput(attributes: string, options?: Options) {
  document.body.innerHTML = `<p><input ${attributes}></p>`
  const input = document.querySelector('input')!
  input.focus()
  const heard: string[] = []
  input.parentElement!.addEventListener('input', (event) => tidyTyped(event, options), true)
  input.addEventListener('input', () => heard.push(input.value))
  /** The text with "|" for the caret. */
  const type = (text: string, how?: InputEventInit) => {
    input.value = text.replace('|', '')
    if (text.includes('|')) input.setSelectionRange(text.indexOf('|'), text.indexOf('|'))
    input.dispatchEvent(new InputEvent('input', { bubbles: true, ...how }))
    return `${input.value.slice(0, input.selectionEnd!)}|${input.value.slice(input.selectionEnd!)}`
  }
  return { type, heard }
}

const tel = 'type=tel'
const search = 'type=search'
const whole = 'inputmode=numeric'
const decimal = 'inputmode=decimal'

test.each<[attributes: string, typed: string, tidied: string, options?: Options]>([
  ['', '王\u200b小\u200c明\u202c|', '王小明|'],
  ['', '👨‍👩‍👧|', '👨‍👩‍👧|'],
  ['', 'abXY|cd', 'abX|cd', { limit: 5 }],
  ['', 'abX|cdef', 'ab|cdef', { limit: 5, stored: 'abcdef' }],
  [tel, '\u202d+86 139-0013-9000\u202c|', '13900139000|', { limit: 11 }],
  [tel, '8613900139000|', '13900139000|', { limit: 11 }],
  [tel, '139 |0013', '139|0013', { limit: 11 }],
  [tel, '021-5890 1234|', '02158901234|', { limit: 11 }],
  [tel, '021-5890 1234-8008|', '021-58901234-8008|', { limit: 20 }],
  [tel, '139****9000|', '139****9000|', { limit: 11 }],
  [search, '139 0000 |1234', '1390000|1234'],
  [search, '沪a·8k326|', '沪A8K326|'],
  [search, '185 60 R14|', '185 60 R14|'],
  [decimal, '12。5|', '12.5|'],
  [decimal, '¥1,234.50|', '1234.50|'],
  [whole, '１２，345 km|', '12345|'],
  [whole, '12345.6|', '12345|'],
  [whole, '12.|345', '12|345'],
])('what is typed into <input %s> as "%s" becomes "%s"', (attributes, typed, tidied, options) => {
  expect(openInput(attributes, options).type(typed)).toBe(tidied)
})

test('a whole number takes no digit after its point, and no page hears of it', () => {
  const { type, heard } = openInput(whole, { stored: '12345' })
  expect([type('12345.'), type('12345.6')]).toEqual(['12345.|', '12345.|'])
  expect(type('12345.6', { inputType: 'insertFromPaste' })).toBe('12345|')
  expect(heard).toEqual(['12345'])
})

test('half-finished syllables stay as they are', () => {
  const { type } = openInput('', { limit: 3 })
  expect(type('你ni hao', { isComposing: true })).toBe('你ni hao|')
  expect(type('你你好吗')).toBe('你你好|')
})
