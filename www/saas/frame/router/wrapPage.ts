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
  type RouteRecordNormalized,
  RouterView,
  routerViewLocationKey,
  viewDepthKey,
} from 'vue-router'
import LoadState from '@shared/components/LoadState.vue'
import { drawsNothing } from './drawsNothing'
import { keptName } from './keptPages'

interface Visit {
  /** Of two pages, the one shown later has the higher one. */
  shown: number
}

/** The page around a component. */
export const pageKey: InjectionKey<Visit> = Symbol('page')

let shows = 0

const known = new WeakMap<RouteRecordNormalized, Component>()

/**
 * Wraps a page so that it can be kept: while it is hidden, its route and its properties stay what
 * they were, though the router has moved on. Otherwise it would load whatever the next page's
 * address names. Two routes have two pages, also when one component draws both.
 * A page that an error leaves blank gives way to a button that builds it again.
 */
export function wrapPage(page: RouteRecordNormalized): Component {
  const wrapped = known.get(page)
  if (wrapped) return wrapped
  const wrapper = defineComponent({
    name: keptName(page),
    setup() {
      const current = inject(routerViewLocationKey)!
      const depth = unref(inject(viewDepthKey, 0))
      const route = computed<RouteLocationNormalizedLoaded>((last) =>
        last && current.value.matched[depth] !== page ? last : current.value,
      )

      const visit: Visit = { shown: ++shows }
      onActivated(() => {
        visit.shown = ++shows
      })
      provide(pageKey, inject(pageKey, visit))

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
  known.set(page, wrapper)
  return wrapper
}
