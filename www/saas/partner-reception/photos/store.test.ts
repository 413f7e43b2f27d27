import { nextTick } from 'vue'
import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useUserStore } from '@saas/frame/session/user/store'
import { forgetUnsaved, photoKey, useUnsavedPhotos } from './store'

test('all who sign in on a device have unsaved photos of their own', async () => {
  setActivePinia(createPinia())
  const unsaved = useUnsavedPhotos()
  const key = () => photoKey(88007, { code: 'CAR', name: '车牌与车头' })
  const signIn = async (account: string) => {
    useUserStore().profile = { account }
    await nextTick()
  }
  await signIn('wang')
  unsaved.value[key()] = 'wang.jpg'
  await signIn('li')
  expect(unsaved.value[key()]).toBeUndefined()
  unsaved.value[key()] = 'li.jpg'
  forgetUnsaved(88007, [])
  expect(unsaved.value[key()]).toBeUndefined()
  await signIn('wang')
  expect(unsaved.value[key()]).toBe('wang.jpg')
})
