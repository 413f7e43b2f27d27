import type { MaybeRefOrGetter, Ref } from 'vue'
import type { RecordName } from './recordName'
import { useChange } from './useChange'
import type { Reloadable } from './useRecord'

/**
 * All that a page can do with its record, under one lock; `action-bar` names what was tapped.
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *     const act = useActions(() => recordName('order', id), [order, loading], {
 *       edit: ({ id }) => core.router.push({ name: 'orderEdit', params: { id } }),
 *       finish: async ({ id }) => {
 *         await finishOrder(id)
 *         // The backend decides what can be done next.
 *         return toastThen('已完工', loading.reload)
 *       },
 *     })
 *
 *     <vk-page :loading-lock="act.busy">
 *     <action-bar v-bind="orderActions(order)" @act="act" />
 *
 * Each action gets the record of that moment; without one nothing happens. For what an action gives
 * back, and for the lock, see `useChange`.
 */
export function useActions<Item, Key extends string>(
  name: MaybeRefOrGetter<RecordName>,
  [record, loading]: readonly [Ref<Item | undefined>, Reloadable],
  actions: Record<Key, (record: Item) => unknown>,
) {
  return useChange(
    name,
    async (key: Key) => {
      const item = record.value
      const goOn = item === undefined ? undefined : await actions[key](item)
      // A way to another page gives back how that went.
      return typeof goOn === 'function' ? () => goOn() as unknown : undefined
    },
    loading,
  )
}
