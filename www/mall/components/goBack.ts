import { inject, type InjectionKey } from 'vue'
import { locate } from '../locate'

/** Where a mall's root page has its own ways back, it provides them under this key. */
export const goBackKey: InjectionKey<() => void> = Symbol('goBack')

/** What the back button of a page does. */
export const useGoBack = () => inject(goBackKey, () => locate({ type: 'go' }))
