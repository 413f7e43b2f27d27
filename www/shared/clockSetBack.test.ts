import { defineComponent, h } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import './clockSetBack'

afterEach(() => void rs.useRealTimers())

test('a form reacts to taps also after the phone’s clock was set back', () => {
  const taps: string[] = []
  const form = defineComponent(
    () => () =>
      h('form', { onClick: () => taps.push('form') }, [
        h('b', { onClick: () => taps.push('field') }),
      ]),
  )
  const page = mount(form, { attachTo: document.body })
  rs.useFakeTimers({ now: Date.now() - 300_000, toFake: ['Date'] })
  page.get('b').element.click()
  expect(taps).toEqual(['field', 'form'])
  page.unmount()
})
