import { createApp, h, onBeforeUnmount, onDeactivated, shallowRef } from 'vue'
import { cityList, flagKeyList2, type KeyboardLayout, lettersList2, outCityList } from './keyboards'
import PlateKeyboard from './PlateKeyboard.vue'

const layouts = {
  PROVINCE: cityList,
  PLATENUMBER: [...outCityList, ...flagKeyList2],
  LETTERNUMBER: flagKeyList2,
  LETTER: lettersList2,
} satisfies Record<string, KeyboardLayout>

export type KeyboardType = keyof typeof layouts

export interface KeyboardOptions {
  /** Gets the key's character, or "delete". */
  onPress: (key: string) => void
  /** Closed by "完成". */
  onConfirm?: () => void
  /** Closed in any other way. Giving way to the same component's next keyboard is no closing. */
  onCancel?: () => void
  /** Whether a tap beside the keyboard closes it, as it does by default. */
  hideOnClickOutside?: boolean
}

interface OpenKeyboard extends KeyboardOptions {
  layout: KeyboardLayout
  field?: Element
}

/** There is one keyboard for the whole page. */
const keyboard = shallowRef<OpenKeyboard>()

function close(how: 'onConfirm' | 'onCancel') {
  const closed = keyboard.value
  keyboard.value = undefined
  closed?.[how]?.()
}

let mounted = false

function mountKeyboard() {
  if (mounted) return
  mounted = true
  const render = () =>
    h(PlateKeyboard, {
      layout: keyboard.value?.layout,
      hideOnClickOutside: keyboard.value?.hideOnClickOutside,
      field: keyboard.value?.field,
      onPress: (key) => keyboard.value?.onPress(key),
      onConfirm: () => close('onConfirm'),
      onCancel: () => close('onCancel'),
    })
  createApp({ render }).mount(document.body.appendChild(document.createElement('div')))
}

/** A key's effect on a text that it is typed at the end of. */
export function typeKey(text: string, key: string, max: number): string {
  if (key === 'delete') return text.slice(0, -1)
  return text.length < max ? text + key : text
}

/**
 * The keyboards for plates and VINs. `onKeyboardClose` hears of every closing of this component's
 * keyboards, unless an opener was given its own `onConfirm` or `onCancel`. What a component has
 * opened closes when the component is left.
 */
export function usePlateKeyboard(
  onKeyboardClose?: (type: KeyboardType, how: 'confirm' | 'cancel') => void,
) {
  let own: OpenKeyboard | undefined

  /** The tap's event keeps the page from closing the keyboard at once. */
  const opener = (type: KeyboardType) => (options: KeyboardOptions, event?: Event) => {
    event?.stopPropagation()
    mountKeyboard()
    if (keyboard.value !== own) close('onCancel')
    own = {
      layout: layouts[type],
      hideOnClickOutside: true,
      onConfirm: () => onKeyboardClose?.(type, 'confirm'),
      onCancel: () => onKeyboardClose?.(type, 'cancel'),
      field: event ? (event.target as Element) : own?.field,
      ...options,
    }
    keyboard.value = own
  }

  const closeOwn = () => {
    if (keyboard.value === own) close('onCancel')
  }
  onBeforeUnmount(closeOwn)
  onDeactivated(closeOwn)

  return {
    openProvinceKeyboard: opener('PROVINCE'),
    openPlateNumberKeyboard: opener('PLATENUMBER'),
    openLetterNumberKeyboard: opener('LETTERNUMBER'),
    openLetterKeyboard: opener('LETTER'),
    closeAllKeyboard: () => close('onCancel'),
  }
}
