import { nextTick } from 'vue'
import { afterEach } from '@rstest/core'
import { type DOMWrapper, enableAutoUnmount, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { core } from '../core'
import type { Mall } from '../startMall'
import { useMallStore } from '../store'
import { viewFault } from '../tracking/viewFault'
import { createMallRouter, type MallRoutes } from './mallRouter'
import PageFrame from './PageFrame.vue'

// A router that lives on would answer the next test's steps through the history.
enableAutoUnmount(afterEach)

/** Opens a mall for a test, at an address, with a user who is signed in. */
export async function openMall(
  { onBackButton = () => core.back(-1), ...routes }: MallRoutes & Pick<Mall, 'onBackButton'>,
  address: string,
) {
  history.replaceState(null, '', `/#${address}`)
  const { router, stack } = createMallRouter(routes)
  const pinia = createPinia()
  useMallStore(pinia).isLogin = true
  const view = mount(PageFrame, {
    props: { stack, onBackButton },
    global: { plugins: [pinia, router], config: { errorHandler: viewFault } },
    attachTo: document.body,
  })
  await router.isReady()
  await settled()

  return {
    /** The shown page's text. */
    text: () => view.find('.page-text').text(),
    /** The shown page and those below, by their addresses. */
    pages: () => stack.pages.map(({ route }) => route.fullPath),
    type: (placeholder: string, text: string) =>
      view.find(`[placeholder=${placeholder}]`).setValue(text),
    async tap(label: string) {
      const names = ({ element }: DOMWrapper<Element>) =>
        `${element.textContent} ${element.getAttribute('aria-label')}`.includes(label)
      const button = view.findAll('button').find((one) => one.isVisible() && names(one))
      await button!.trigger('click')
      await settled()
    },
  }
}

/**
 * Steps in the history and pages to load take some turns of the event loop. Turns are counted, not
 * time: on a busy machine many of them are late.
 */
export async function settled() {
  for (let turns = 0; turns < 20; turns++) await new Promise((resolve) => setTimeout(resolve))
  await nextTick()
}
