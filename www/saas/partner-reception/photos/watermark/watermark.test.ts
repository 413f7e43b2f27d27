/*
 * Checks the arithmetic of fitting and dragging with plain numbers and made-up touches; nothing is
 * drawn.
 */
import { ref } from 'vue'
import { expect, test } from '@rstest/core'
import { fitInto } from './drawPhoto'
import { useDragging } from './useDragging'

const space = { width: 375, height: 600 }

test.each([
  ['a small one', [300, 400], [300, 400]],
  ['a tall one', [600, 1200], [300, 600]],
  ['one that is still too wide then', [3000, 4000], [375, 500]],
  ['a wide one', [750, 100], [375, 50]],
])('the photo fits: %s', (_, [width = 0, height = 0], size) => {
  expect(Object.values(fitInto(space, { width, height }))).toEqual(size)
})

// The box starts at 12, 16 and measures 169 by 100, so on the large photo it can go to 375 − 169 =
// 206 and 600 − 100 = 500. On the panorama it is halved to a height of 50, which leaves no room to
// move down.
test.each([
  ['within', space, 20, -6, [32, 10, 1]],
  ['left and above', space, -50, -50, [0, 0, 1]],
  ['right and below', space, 900, 900, [206, 500, 1]],
  ['of a panorama, smaller', { width: 375, height: 50 }, 20, 20, [32, 0, 0.5]],
])('the mark follows the finger and stays on the photo: %s', (_, photo, x, y, place) => {
  const dragging = useDragging(ref(photo), ref({ width: 169, height: 100 }))
  const finger = (clientX: number, clientY: number) =>
    ({ touches: [{ clientX, clientY }] }) as unknown as TouchEvent
  dragging.grab(finger(40, 60))
  dragging.drag(finger(40 + x, 60 + y))
  expect(Object.values(dragging.place.value)).toEqual(place)
})
