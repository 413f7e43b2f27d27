import { defineComponent, h } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import './clockSetBack'

afterEach(() => void rs.useRealTimers())

test.each(['click', 'input'])(
  'a form hears “%s” also after the phone’s clock was set back',
  async (name) => {
    const heard: string[] = []
    const on = `on${name[0]!.toUpperCase()}${name.slice(1)}`
    const form = defineComponent(
      () => () =>
        h('form', { [on]: () => heard.push('form') }, [
          h('b', { [on]: () => heard.push('field') }),
        ]),
    )
    const page = mount(form, { attachTo: document.body })
    // Nobody is as fast as the page.
    await new Promise((resolve) => setTimeout(resolve, 5))
    rs.useFakeTimers({ now: Date.now() - 300_000, toFake: ['Date'] })
    page.get('b').element.dispatchEvent(new Event(name, { bubbles: true }))
    expect(heard).toEqual(['field', 'form'])
    page.unmount()
  },
)
