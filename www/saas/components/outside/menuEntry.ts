import { showToast } from 'vant'
import type { RouteName } from '@saas/allPages'
import { core } from '@saas/frame/core'

/** An entry of a menu, as the backend's workbench or a page lists it. */
export interface MenuEntry {
  id?: string | number
  name: string
  icon: string
  /** The name of the route that it opens. */
  url?: string
  params?: Record<string, string> | null
  /** Entries in their own sheet; an entry with some opens no page itself. */
  childs?: MenuEntry[] | null
}

/** Opens the entry's page, or hands it to `showChilds` when it has entries of its own. */
export async function openMenuEntry(entry: MenuEntry, showChilds?: (entry: MenuEntry) => void) {
  if (entry.childs?.length) return showChilds?.(entry)
  // The backend may list a page that this version doesn't have yet.
  if (!entry.url || !(await core.router.hasRoute(entry.url)))
    return void showToast('该功能暂未开放')
  void core.router.push({ name: entry.url as RouteName, params: entry.params ?? {} })
}
