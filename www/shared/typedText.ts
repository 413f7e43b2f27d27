/** What phones and chats copy along with a text, and nobody sees. Emoji keep their joiner, U+200D. */
const INVISIBLE = /[\u00ad\u200b\u200c\u200e\u200f\u202a-\u202e\u2060-\u206f\ufeff]/g

export const visible = (text: string) => text.replace(INVISIBLE, '')

/** Plates, VINs and other codes as scanners and labels have them: "lsv cb6c4…", "沪A·8K326". */
export const codeIn = (text: string) =>
  text
    .normalize('NFKC')
    .toUpperCase()
    .replace(/[^\dA-Z\u4e00-\u9fa5]/g, '')

/** Labels print the numbers of parcels in groups. */
export const withoutBlanks = (text: string) => text.replace(/\s/g, '')

/** "12。5" and "12，5" are 12.5. A comma may also part the thousands: "1,234.5". */
function decimalIn(text: string) {
  const plain = text.normalize('NFKC').replace(/。/g, '.')
  const isGrouped = /^\D*[1-9]\d{0,2}(,\d{3})+(?!\d)/.test(plain)
  return plain.replace(/,/g, isGrouped ? '' : '.').replace(/[^\d.-]/g, '')
}

const wholeIn = (text: string) => decimalIn(text).split('.')[0]!.replace(/-/g, '')

/** A phone number without blanks and country. */
const phoneIn = (text: string) =>
  visible(text.normalize('NFKC'))
    .replace(/[\s()]/g, '')
    .replace(/^(\+|00)86-?(?=1[3-9])|^86-?(?=1[3-9]\d{9}$)/, '')

const joined = (text: string) =>
  phoneIn(text)
    .toUpperCase()
    .replace(/[-.·•・]/g, '')

/** What is searched for as it is stored: 13900001234, 沪A8K326. */
const MOBILE_OR_PLATE =
  /^(1[3-9]\d{9}|[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼][A-Z][\dA-Z]{4,5}[\dA-Z学警挂领港澳])$/

type Input = HTMLInputElement | HTMLTextAreaElement

/** Cleans a part of the input's text, as its keyboard and its room tell what it takes. */
function cleanerFor({ type, inputMode, value }: Input, room: number) {
  if (inputMode === 'numeric') return wholeIn
  if (inputMode === 'decimal') return decimalIn
  if (type === 'tel' || inputMode === 'tel') {
    // A mobile number, perhaps with the stars of a hidden one.
    if (room <= 11) return (part: string) => phoneIn(part).replace(/[^\d*+]/g, '')
    // A landline's hyphens tell its extension.
    return /^[+1]/.test(phoneIn(value))
      ? (part: string) => phoneIn(part).replace(/-/g, '')
      : phoneIn
  }
  return type === 'search' && MOBILE_OR_PLATE.test(joined(value)) ? joined : visible
}

interface Typing {
  /** What the page holds. */
  stored?: string | number | null
  /** The longest text. A stored one may be longer, but doesn't grow. */
  limit?: number | string
  formatter?: (text: string) => string
}

/**
 * Puts right what has been typed or pasted, before its field hears of it: call it while the event is
 * on its way down (`@input.capture` of an element around the input). Texts are cleaned first, then
 * cut; the caret stays where it is. Says whether the text was too long.
 */
export function tidyTyped(event: Event, { stored, limit = Infinity, formatter }: Typing = {}) {
  const input = event.target as Input & { composing?: boolean }
  // Chinese syllables are still being put together.
  if (input.composing || (event as InputEvent).isComposing) return false

  const held = String(stored ?? '')
  const room = Math.max(Number(limit), [...held].length)
  const clean = cleanerFor(input, room)
  // A phone fills in several fields at once.
  const isFocused = input === document.activeElement
  const caret = isFocused ? input.selectionEnd! : input.value.length
  let before = clean(input.value.slice(0, caret))
  let behind = clean(input.value.slice(caret))
  if (formatter) {
    const text = formatter(before + behind)
    const place = formatter(before).length
    before = text.slice(0, place)
    behind = text.slice(place)
  }
  const letters = [...before]
  const kept = letters.slice(0, Math.max(room - [...behind].length, 0))
  before = kept.join('')

  // A whole number ends at its point. Who types one sees it until the field is left, and no digit after.
  const isPasted = (event as InputEvent).inputType === 'insertFromPaste'
  if (
    clean === wholeIn &&
    !isPasted &&
    !behind &&
    before === held &&
    /[.,。，]/.test(input.value)
  ) {
    before += '.'
    event.stopPropagation()
  }
  if (input.value !== before + behind) {
    input.value = before + behind
    if (isFocused) input.setSelectionRange(before.length, before.length)
  }
  return kept.length < letters.length
}
