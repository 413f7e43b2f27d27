import {
  type Component,
  computed,
  defineComponent,
  getCurrentInstance,
  h,
  inject,
  type InjectionKey,
  nextTick,
  onActivated,
  onErrorCaptured,
  provide,
  ref,
  unref,
  watch,
} from 'vue'
import {
  type RouteLocationNormalizedLoaded,
  RouterView,
  routerViewLocationKey,
  viewDepthKey,
} from 'vue-router'
import LoadState from '@shared/components/LoadState.vue'
import { drawsNothing } from './drawsNothing'

/** The page around a component; of two pages, the one shown later has the higher `shown`. */
export const pageKey: InjectionKey<{ shown: number }> = Symbol('page')

let shows = 0

const known = new WeakMap<object, Component>()

/**
 * Wraps a page so that it can be kept: while it is hidden, its route and its properties stay what
 * they were, though the router has moved on. Otherwise it would load whatever the next page's
 * address names. Only the name that the page declares goes for the cache.
 * A page that an error leaves blank gives way to a button that builds it again.
 */
export function wrapPage(component: Component): Component {
  const wrapped = known.get(component)
  if (wrapped) return wrapped
  const wrapper = defineComponent({
    name: component.name,
    setup() {
      const current = inject(routerViewLocationKey)!
      const depth = unref(inject(viewDepthKey, 0))
      const route = computed<RouteLocationNormalizedLoaded>((last) =>
        last && current.value.matched[depth]?.components?.['default'] !== component
          ? last
          : current.value,
      )

      const page = { shown: ++shows }
      onActivated(() => {
        page.shown = ++shows
      })
      provide(pageKey, inject(pageKey, page))

      const self = getCurrentInstance()!
      const isBlank = ref(false)
      watch(route, () => {
        isBlank.value = false
      })
      // The error goes on to its report.
      onErrorCaptured(() => {
        void nextTick(() => {
          if (drawsNothing(self.subTree)) isBlank.value = true
        })
      })

      return () =>
        isBlank.value
          ? h(LoadState, { state: 'failed', onRetry: () => (isBlank.value = false) })
          : h(RouterView, { route: route.value })
    },
  })
  known.set(component, wrapper)
  return wrapper
}
