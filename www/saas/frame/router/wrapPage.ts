import {
  type Component,
  computed,
  defineComponent,
  h,
  inject,
  type InjectionKey,
  onActivated,
  provide,
  unref,
} from 'vue'
import {
  type RouteLocationNormalizedLoaded,
  RouterView,
  routerViewLocationKey,
  viewDepthKey,
} from 'vue-router'

/** The page around a component; of two pages, the one shown later has the higher `shown`. */
export const pageKey: InjectionKey<{ shown: number }> = Symbol('page')

let shows = 0

const known = new WeakMap<object, Component>()

/**
 * Wraps a page so that it can be kept: while it is hidden, its route and its properties stay what
 * they were, though the router has moved on. Otherwise it would load whatever the next page's
 * address names. Only the name that the page declares goes for the cache.
 */
export function wrapPage(page: Component): Component {
  const wrapped = known.get(page)
  if (wrapped) return wrapped
  const wrapper = defineComponent({
    name: page.name,
    setup() {
      const current = inject(routerViewLocationKey)!
      const depth = unref(inject(viewDepthKey, 0))
      const route = computed<RouteLocationNormalizedLoaded>((last) =>
        last && current.value.matched[depth]?.components?.['default'] !== page
          ? last
          : current.value,
      )

      const self = { shown: ++shows }
      onActivated(() => {
        self.shown = ++shows
      })
      provide(pageKey, inject(pageKey, self))

      return () => h(RouterView, { route: route.value })
    },
  })
  known.set(page, wrapper)
  return wrapper
}
