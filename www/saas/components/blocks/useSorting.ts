import { onMounted, onUnmounted, type ShallowRef } from 'vue'
import Sortable from 'sortablejs'

/**
 * A long press on an element of the list lifts it to another place. `isLifted` tells a tap handler
 * that letting it go was no tap.
 */
export function useSorting(
  list: Readonly<ShallowRef<HTMLElement | null>>,
  onMove: (from: number, to: number) => void,
  /** The selector of what can be lifted, when not everything can. */
  draggable?: string,
) {
  let isHeld = false
  onMounted(() => {
    let next: Node | null = null
    const sortable = Sortable.create(list.value!, {
      group: 'operate',
      ...(draggable && { draggable }),
      animation: 150,
      delay: 300,
      // A finger never lies still.
      touchStartThreshold: 8,
      // The browser's own dragging differs from phone to phone.
      forceFallback: true,
      onChoose() {
        isHeld = true
      },
      onUnchoose() {
        setTimeout(() => {
          isHeld = false
        }, 100)
      },
      onStart({ item }) {
        next = item.nextSibling
      },
      onUpdate({ item, oldDraggableIndex, newDraggableIndex }) {
        // Back to where the framework knows it: the new order comes with the rows.
        list.value!.insertBefore(item, next)
        onMove(oldDraggableIndex!, newDraggableIndex!)
      },
    })
    onUnmounted(() => sortable.destroy())
  })
  return { isLifted: () => isHeld }
}
