import { h, reactive } from 'vue'
import { expect, test } from '@rstest/core'
import { CARD_ITEMS_SELECTED } from '@saas/finance/cards/items/openOrderItems'
import { answer } from '@saas/frame/router/busAnswer'
import { openPages } from '@saas/frame/router/testApp'
import { useUserStore } from '@saas/frame/session/user/store'
import type { OrderServiceLine } from '../lines/line'
import type { WashOrderDraft } from './submission'
import WashOrderLines from './WashOrderLines.vue'

const wash = { name: '标准洗车', goodsId: 1, serviceCode: 'FW1', price: 3500, quantity: 100 }
const ofCard = { ...wash, cardId: 5, cardPrice: 30, inputSource: 'CARD' as const }
const li = { assigneeId: '3002', assigneeName: '李师傅' }

test('who adds a card item gets the credit for it, and for nothing that others do', async () => {
  const before: OrderServiceLine[] = [
    { ...ofCard, id: 71, ...li },
    { ...ofCard, id: 72, assignees: [], assigneeId: '', assigneeName: '' },
  ]
  const draft = reactive<WashOrderDraft>({ serviceOrderItemResps: before })
  const form = () => h(WashOrderLines, { modelValue: draft })
  const { router } = await openPages({ addWashOrder: { render: form } })
  useUserStore().profile = { id: 3001, name: '王师傅', technician: true } as never
  await router.push({ name: 'addWashOrder' })
  const items = [{ ...ofCard, id: 71, ...li }, { ...ofCard, id: 72, ...li }, ofCard]
  answer(CARD_ITEMS_SELECTED, [
    [
      { title: '服务项目', items },
      { title: '商品', items: [] },
    ],
    'card',
  ])
  await expect
    .poll(() => draft.serviceOrderItemResps.map(({ assigneeName }) => assigneeName))
    .toEqual(['李师傅', '', '王师傅'])
})
