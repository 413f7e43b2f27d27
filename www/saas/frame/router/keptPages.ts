import { inject, onActivated, onDeactivated, onUnmounted, unref } from 'vue'
import { defineStore } from 'pinia'
import {
  matchedRouteKey,
  type RouteLocationNormalized,
  type RouteRecordNormalized,
  viewDepthKey,
} from 'vue-router'
import type { RouteName } from '@saas/allPages'

const mostPages = 6

/** The pages that stay as they are while others are shown, by their routes' names. */
export const useKeepAliveStore = defineStore('keepAlive', {
  state: () => ({ include: [] as string[] }),
  actions: {
    /** Drops the page shown longest ago when there are too many. */
    keep(name: string) {
      this.destroy(name)
      this.include = [...this.include, name].slice(-mostPages)
    },
    destroy(name: string) {
      this.include = this.include.filter((kept) => kept !== name)
    },
  },
})

type Leave = (to: RouteLocationNormalized, from: RouteLocationNormalized) => void

const leaveRules = new Set<Leave>()

const placeNow = () => (history.state as { position: number }).position

interface KeepRule {
  /** The pages it opens itself: its pickers and details, and whatever lies inside these. */
  keepFor: RouteName[] | ((to: RouteLocationNormalized) => boolean)
  /** Pages that go with it. */
  also?: RouteName[]
  /** It was left for good: what lies in a store for it can go. */
  onDrop?: (to: RouteLocationNormalized) => void
}

/**
 * Keeps a page only while the user is on the pages that it opens: left for any other, it starts
 * afresh next time. Its route has `keepAlive`, and the page a name of its own:
 *
 *     defineOptions({ name: 'purchaseEdit' })
 *     useKeptPage({ keepFor: ['suppliersList', 'suppliersAdd'] })
 */
export function useKeptPage({ keepFor, also = [], onDrop }: KeepRule) {
  const name = inject(matchedRouteKey)!.value!.name as RouteName
  const depth = unref(inject(viewDepthKey, 1)) - 1
  let isShown = true
  /** Where it lies in the browser's history. */
  let place = placeNow()
  onActivated(() => {
    isShown = true
    place = placeNow()
  })
  onDeactivated(() => {
    isShown = false
  })

  const staysFor = (to: RouteLocationNormalized) =>
    typeof keepFor === 'function'
      ? keepFor(to)
      : to.matched.some((route) => keepFor.includes(route.name as RouteName))

  const leave: Leave = (to, from) => {
    const isLeft = isShown && to.matched[depth] !== from.matched[depth] && !staysFor(to)
    // A browser's user may go back several pages at once.
    const isPassed = !isShown && placeNow() < place
    if (!isLeft && !isPassed) return
    for (const dropped of [name, ...also]) useKeepAliveStore().destroy(dropped)
    onDrop?.(to)
  }
  leaveRules.add(leave)
  onUnmounted(() => leaveRules.delete(leave))
}

/** Only a page that declares a name can be kept; one that the compiler takes from the file's doesn't count. */
export const keptName = ({ name, components }: RouteRecordNormalized) =>
  (components?.['default'] as { name?: string } | undefined)?.name && String(name)

/** To be called right after a navigation: a tick later the entered page has been built unkept. */
export function updateKeptPages(to: RouteLocationNormalized, from: RouteLocationNormalized) {
  for (const leave of [...leaveRules]) leave(to, from)
  const keepAlive = useKeepAliveStore()
  // A frame is kept for the page inside it. Left with one that isn't, it would come back with it.
  const names = from.matched.map(keptName)
  if (!keepAlive.include.includes(names.at(-1) ?? '')) {
    from.matched.forEach((frame, depth) => {
      if (frame !== to.matched[depth] && names[depth]) keepAlive.destroy(names[depth])
    })
  }
  if (!to.meta['keepAlive']) return
  for (const name of to.matched.map(keptName)) if (name) keepAlive.keep(name)
}
