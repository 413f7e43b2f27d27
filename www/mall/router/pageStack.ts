import { shallowReactive } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { shownPage } from './shownPage'

export interface StackedPage {
  id: number
  /** The location that the page was opened with. */
  route: RouteLocationNormalizedLoaded
}

/** A step of the browser's history. */
interface Entry {
  position: number
  page: StackedPage
}

/**
 * The pages that the user came through, as the history holds them. Only going back shows a page
 * again; a push or a replace makes a new one. Pages that `outlives` names stay when they are left:
 * whatever leads to their address again finds them.
 */
export function createPageStack(outlives: (route: RouteLocationNormalizedLoaded) => boolean) {
  let lastId = 0
  let entries: Entry[] = []

  const stack = shallowReactive({
    /** The living pages. */
    pages: [] as StackedPage[],
    shown: undefined as StackedPage | undefined,
    /** How many pages lie from the first to the shown one. */
    depth: 0,
    goesBackTo: (position: number) => position < (entries.at(-1)?.position ?? 0),
    show,
  })

  function keptFor(route: RouteLocationNormalizedLoaded, position: number) {
    if (outlives(route)) return stack.pages.find((page) => page.route.fullPath === route.fullPath)
    if (!stack.goesBackTo(position)) return undefined
    return entries.find((entry) => entry.position === position)?.page
  }

  function show(route: RouteLocationNormalizedLoaded, position: number) {
    const page = keptFor(route, position) ?? { id: ++lastId, route }
    entries = [...entries.filter((entry) => entry.position < position), { position, page }]
    const others = stack.pages.filter((other) => outlives(other.route))
    const pages = [...new Set([...others, ...entries.map((entry) => entry.page)])]
    Object.assign(stack, { pages, shown: page, depth: entries.length })
    shownPage.value = page
  }

  return stack
}

export type PageStack = ReturnType<typeof createPageStack>
