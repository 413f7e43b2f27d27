import { ref, type Ref } from 'vue'
import type { Size } from './drawPhoto'

const start = { left: 12, top: 16 }

const within = (value: number, room: number) => Math.max(0, Math.min(value, room))

/** Lets a finger move a box over a picture, never beyond its edges. */
export function useDragging(picture: Ref<Size | undefined>, box: Ref<Size | undefined>) {
  const place = ref(start)
  let grip = start

  return {
    place,
    reset() {
      place.value = start
    },
    grab({ touches: [finger] }: TouchEvent) {
      const { left, top } = place.value
      grip = { left: left - finger!.clientX, top: top - finger!.clientY }
    },
    drag({ touches: [finger] }: TouchEvent) {
      if (!picture.value || !box.value) return
      place.value = {
        left: within(grip.left + finger!.clientX, picture.value.width - box.value.width),
        top: within(grip.top + finger!.clientY, picture.value.height - box.value.height),
      }
    },
  }
}
