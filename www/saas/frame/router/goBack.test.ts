/*
 * Checks where going back leads when the page has already been left, and when too few pages lie
 * behind. `core.router` is set by hand, since the functions under test navigate through it.
 */
import { expect, test } from '@rstest/core'
import { core } from '../core'
import { backBy, useGoBack } from './goBack'
import { openPages } from './testApp'

test('what ends after its page was left takes the user nowhere', async () => {
  let goBack = async (): Promise<unknown> => undefined
  const form = {
    setup() {
      goBack = useGoBack()
    },
    render: () => null,
  }
  const { router, go } = await openPages({ feedback: form }, '/settings')
  core.router = router
  await router.push('/feedback')
  await go(-1)
  await goBack()
  expect(router.currentRoute.value.name).toBe('settings')
})

test('where fewer pages lie behind than the way back has to pass, it leads home', async () => {
  const { router } = await openPages({}, '/feedback')
  core.router = router
  const shown = () => router.currentRoute.value.name
  await router.push('/settings')
  await backBy(1)
  expect(shown()).toBe('feedback')
  await router.push('/settings')
  // One page lies behind and two are asked for: it goes back one, then home replaces the first
  // page.
  await backBy(2)
  expect(shown()).toBe('home')
  await router.push('/settings')
  await router.replace('/feedback')
  await backBy(1)
  expect(shown()).toBe('home')
  // Nothing lies behind home now, so settings simply replaces it.
  await backBy(1, { name: 'settings' })
  expect(shown()).toBe('settings')
})
