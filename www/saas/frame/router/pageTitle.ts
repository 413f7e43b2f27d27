import { onActivated, onDeactivated, ref, watchEffect } from 'vue'
import { useRoute } from 'vue-router'

/** Names the page by what it shows, in place of its route's title. */
export function usePageTitle(title: () => string) {
  const route = useRoute()
  const isShown = ref(true)
  onActivated(() => {
    isShown.value = true
  })
  onDeactivated(() => {
    isShown.value = false
  })
  watchEffect(() => {
    // Read for its changes: each navigation, also one within the page, brings the route's title back.
    void route.fullPath
    if (isShown.value) document.title = title()
  })
}
