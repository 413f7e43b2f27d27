import { onActivated, onDeactivated, ref, watchEffect } from 'vue'

/** Names the page by what it shows, in place of its route's title. */
export function usePageTitle(title: () => string) {
  const isShown = ref(true)
  onActivated(() => {
    isShown.value = true
  })
  onDeactivated(() => {
    isShown.value = false
  })
  watchEffect(() => {
    if (isShown.value) document.title = title()
  })
}
