import { type ComponentOptions, getCurrentInstance, type Ref } from 'vue'
import { Popup, type PopupProps } from 'vant'
import { closesOnBack } from './closesOnBack'

/*
 * Every sheet, question, calendar, menu and enlarged picture of the kit is a `Popup`: taught here,
 * once for each product, all of them close on back. `:close-on-popstate="false"` exempts one.
 */
const popup = Popup as ComponentOptions<Pick<PopupProps, 'show'>>
const { setup } = popup

/** Messages pass by themselves. */
const messages = ['van-toast', 'van-notify']

popup.setup = (props, context) => {
  const self = getCurrentInstance()!
  // The property itself can't tell "no" from nothing said. The kit's own dialog says it only when it
  // opens.
  const isExempt = () =>
    ['closeOnPopstate', 'close-on-popstate'].some((name) => self.vnode.props?.[name] === false)
  if (!messages.includes(self.parent?.type.name ?? '')) {
    closesOnBack(
      () => props.show && !isExempt(),
      () => {
        // A question takes this key for its "取消", and is answered.
        const { popupRef } = self.proxy as unknown as { popupRef: Ref<HTMLElement | undefined> }
        popupRef.value?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
        context.emit('update:show', false)
      },
    )
  }
  return setup!(props, context)
}
