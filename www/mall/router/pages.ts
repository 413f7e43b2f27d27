import type { Component } from 'vue'
import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'

/** A page as an area's `routes.ts` names it. */
export interface MallPage {
  /** The document's title, and the text of the common header. */
  title?: string
  /** `() => import('./DemandList.vue')` */
  page: () => Promise<{ default: Component }>
  /** The frame draws the page's header. */
  commonHeader?: true
  /** The common header has no back button. */
  notShowBack?: true
  /** Shown without a login, and starts none. */
  noNeedLogin?: true
  /** Starts afresh each time, also where the mall keeps all pages. */
  endsWhenLeft?: true
  /** The page itself draws what lies under the status bar. */
  transparentStatusBar?: true
}

/** Pages by their paths, a contract with the hosts, whose links name them. */
export type MallPages = Record<`/${string}`, MallPage>

/** Checks a table of pages and keeps its paths as a type. */
export const definePages = <Path extends `/${string}`>(pages: Record<Path, MallPage>) => pages

/** Each mall adds its paths here, so that a misspelt one is a type error. */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface PathsOfMalls {}

export type PagePath = PathsOfMalls[keyof PathsOfMalls]

// The page stack shows the pages; the router only wants to know that there is something to show.
const component = {}

export const toRecords = (pages: MallPages): RouteRecordRaw[] =>
  Object.entries(pages).map(([path, page]) => ({ path, component, meta: { page } }))

export const pageOf = ({ meta }: RouteLocationNormalized) => meta['page'] as MallPage | undefined

/** The path as the table has it: hosts write it in any letter case. */
export const pathOf = ({ matched }: RouteLocationNormalized) => matched[0]?.path
