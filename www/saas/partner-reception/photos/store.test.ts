import { nextTick } from 'vue'
import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useUserStore } from '@saas/frame/session/user/store'
import { replacePhoto, useUnsavedPhotos } from './store'

test('all who sign in on a device have unsaved photos of their own', async () => {
  setActivePinia(createPinia())
  const signIn = async (account: string) => {
    useUserStore().profile = { account }
    await nextTick()
  }
  await signIn('wang')
  const unsaved = useUnsavedPhotos()
  replacePhoto('88007/CAR/', 'wang.jpg')
  await nextTick()
  await signIn('li')
  expect(unsaved.value).toEqual({})
  await signIn('wang')
  expect(unsaved.value).toEqual({ '88007/CAR/': 'wang.jpg' })
})
