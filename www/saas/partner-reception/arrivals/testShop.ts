import { rs } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { useShopStore } from '@saas/frame/session/shops/store'

/** A signed-in shop; `answers` are what its requests get, by the ends of their addresses. */
export function openShop(type: number, answers: Record<string, unknown> = {}) {
  Bus.emit('CHANGE_STORE')
  setActivePinia(createPinia())
  useShopStore().$patch({ currentSelect: 1, byId: { 1: { type } } })
  Object.assign(core, {
    router: { currentRoute: {}, push: rs.fn(), replace: rs.fn(), back: rs.fn() },
  })
  server.sent = []
  const known: Record<string, unknown> = { getDravikToken: { accessToken: 'abc' }, ...answers }
  server.answer = (url) => {
    const data = known[Object.keys(known).find((end) => url.includes(end)) ?? '']
    return data instanceof Error ? 'no answer' : { body: { code: 10000, data: data ?? null } }
  }
}

/** The requests so far, without those for the gateway's token. */
export const requests = () =>
  server.sent
    .filter(({ url }) => !url!.includes('getDravikToken'))
    .map(({ url, data, params }) => [url!.split('/').pop(), data ? JSON.parse(data) : params])

/** Taps the button of that text in a dialog or sheet that has just opened. */
export async function tap(text: string) {
  await flushPromises()
  const buttons = [...document.body.querySelectorAll<HTMLElement>('button')]
  buttons
    .filter((button) => button.textContent!.trim() === text)
    .pop()!
    .click()
  await flushPromises()
}
