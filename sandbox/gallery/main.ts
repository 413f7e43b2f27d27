import { createApp, type Component } from 'vue'
import { createPinia } from 'pinia'
import { showToast } from 'vant'
import { createRouter, createWebHashHistory, RouterView } from 'vue-router'
import 'vant/es/toast/style'
import { loadKitIconFont } from '@shared/kitIconFont'
import { core } from '@saas/frame/core'
import '@shared/theme.css'
import Gallery from './Gallery.vue'
import { playHost } from './host'
import OrderRows from './OrderRows.vue'

declare global {
  interface ImportMeta {
    webpackContext(
      folder: string,
      options: { regExp: RegExp },
    ): { (file: string): { default: Component }; keys(): string[] }
  }
}

/** Each file in `pages` is one screen of the gallery, named as it is. */
const files = import.meta.webpackContext('./pages', { regExp: /^\.\/\w+\.vue$/ })
const pages = files.keys().map((file) => ({
  path: `/${file.slice(2, -4)}`,
  component: files(file).default,
  props: true,
}))

/** What the screen of status tabs shows inside it. */
const orderRows = {
  path: '/Orders/:status?',
  name: 'multipleOrderList',
  component: OrderRows,
  props: true,
}

const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', component: Gallery, props: { screens: pages.map(({ path }) => path) } },
    ...pages.map((page) => (page.path === '/Orders' ? { ...page, children: [orderRows] } : page)),
  ],
})

/** The app's pages aren't here: their names tell where a tap would lead. */
const orName =
  (go: typeof router.push): typeof router.push =>
  async (to) => {
    const name = typeof to === 'object' && 'name' in to ? to.name : undefined
    return !name || router.hasRoute(name) ? go(to) : void showToast(`→ ${String(name)}`)
  }
Object.assign(core, {
  router: { ...router, push: orName(router.push), replace: orName(router.replace) },
})

playHost()
createApp(RouterView).use(createPinia()).use(router).mount('#app')
void loadKitIconFont()
