import { expect, rs, test } from '@rstest/core'
import { core } from '../core'
import { useGoBack } from './goBack'
import { openPages } from './testApp'

test('what ends after its page was left takes the user nowhere', async () => {
  let goBack = () => {}
  const form = {
    setup() {
      goBack = useGoBack()
    },
    render: () => null,
  }
  const { router, go } = await openPages({ feedback: form }, '/settings')
  core.router = router
  const back = rs.spyOn(router, 'back').mockReturnValue()
  await router.push('/feedback')
  goBack()
  expect(back).toHaveBeenCalledTimes(1)
  await go(-1)
  goBack()
  expect(back).toHaveBeenCalledTimes(1)
})
