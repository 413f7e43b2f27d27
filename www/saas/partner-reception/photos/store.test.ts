import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useUserStore } from '@saas/frame/session/user/store'
import { photoKey, useUnsavedPhotos } from './store'

test('all who sign in on a device have unsaved photos of their own', () => {
  setActivePinia(createPinia())
  const unsaved = useUnsavedPhotos()
  const signIn = (account: string) => (useUserStore().profile = { account })
  const key = () => photoKey(88007, { code: 'CAR', name: '车牌与车头' })
  signIn('wang')
  unsaved.value[key()] = 'wang.jpg'
  signIn('li')
  expect(unsaved.value[key()]).toBeUndefined()
  signIn('wang')
  expect(unsaved.value[key()]).toBe('wang.jpg')
})
