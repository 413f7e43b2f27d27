import {
  computed,
  inject,
  type InjectionKey,
  onActivated,
  onDeactivated,
  onUnmounted,
  type Ref,
  ref,
} from 'vue'

/** For frames whose pages stay in the document while others cover them: such a frame tells each page. */
export const isShownKey: InjectionKey<Readonly<Ref<boolean>>> = Symbol('isShown')

/**
 * Whether the user still sees the page of the component that asks. After a request, whatever opens,
 * tells or leads on has to know it; `useChange` and `useGoBack` do.
 */
export function useIsShown(): Readonly<Ref<boolean>> {
  const isPageShown = inject(isShownKey, undefined)
  const isActive = ref(true)
  onActivated(() => {
    isActive.value = true
  })
  for (const onLeave of [onDeactivated, onUnmounted]) {
    onLeave(() => {
      isActive.value = false
    })
  }
  return computed(() => isActive.value && isPageShown?.value !== false)
}
