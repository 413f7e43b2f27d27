import { afterEach, expect, rs, test } from '@rstest/core'
import { framed } from './imagePreview'

const picHotspots = [
  { minX: 10, minY: 20, maxX: 110, maxY: 70 },
  { minX: 0, minY: 0, maxX: 5, maxY: 5 },
]

/** Loads "good" pictures, refuses "bad" ones and never answers for others. */
class FakeImage {
  naturalWidth = 1000
  naturalHeight = 800
  onload = () => {}
  onerror = () => {}
  /**
   * The answer comes in a microtask, after the assignment has returned, as a real picture would
   * also answer later.
   */
  set src(url: string) {
    if (url === 'good') queueMicrotask(() => this.onload())
    if (url === 'bad') queueMicrotask(() => this.onerror())
  }
}

afterEach(() => {
  rs.useRealTimers()
  rs.unstubAllGlobals()
  rs.restoreAllMocks()
})

test('the part is framed, and a picture that cannot be drawn on is shown as it is', async () => {
  rs.useFakeTimers()
  rs.stubGlobal('Image', FakeImage)
  const surface = { drawImage: rs.fn(), strokeRect: rs.fn() }
  const canvas = HTMLCanvasElement.prototype
  rs.spyOn(canvas, 'getContext').mockReturnValue(surface as never)
  rs.spyOn(canvas, 'toDataURL').mockReturnValue('data:framed')

  expect(await framed({ picUrl: 'good', picHotspots })).toBe('data:framed')
  // Corners become a corner and a size: 110 − 10 = 100 wide and 70 − 20 = 50 high.
  expect(surface.strokeRect.mock.calls).toEqual([
    [10, 20, 100, 50],
    [0, 0, 5, 5],
  ])
  expect(await framed({ picUrl: 'good' })).toBe('good')
  expect(await framed({ picUrl: 'bad', picHotspots })).toBe('bad')
  const hanging = framed({ picUrl: 'hanging', picHotspots })
  // After ten seconds the silent picture counts as failed, and its address comes back.
  await rs.advanceTimersByTimeAsync(10_000)
  expect(await hanging).toBe('hanging')
})
