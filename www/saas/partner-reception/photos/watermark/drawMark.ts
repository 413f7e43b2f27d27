/*
 * Draws the watermark onto a canvas of its own: a dark box with a white dot and up to four texts.
 * The texts are wrapped first, because their lines decide the height of the box and so the size of
 * the canvas. All measures are in CSS pixels, and the returned width and height are too, while the
 * canvas itself holds device pixels.
 */
import { newformatDate } from '@saas/frame/utils/timeUtils'
import type { WatermarkContent } from '../api'
import { createCanvas } from './drawPhoto'

const padding = 6
const row = 157
/**
 * 144.44 of the 157 pixels; the 12.56 left over at the start of the row hold the dot, which is 5
 * wide.
 */
const textWidth = row * 0.92
const lineHeight = 1.3
/** Under each text. */
const space = 3

const fontOf = ({ size, weight = 400 }: { size: number; weight?: number }) =>
  `${weight} ${size}px sans-serif`

/** Addresses are Chinese: they may break anywhere. */
function wrap(text: string, widthOf: (line: string) => number) {
  const lines = ['']
  // Goes by code points, so a rare character made of two UTF-16 units is not torn apart.
  for (const character of text) {
    const longer = lines.at(-1) + character
    if (widthOf(longer) > textWidth) lines.push(character)
    else lines[lines.length - 1] = longer
  }
  return lines
}

/** The box that shop and platform see on every photo of their work. */
export function drawMark(content: WatermarkContent) {
  const { waterMarkYearMonthDay, waterMarkDate, shopName, waterMarkShopAddress } = content
  const measure = document.createElement('canvas').getContext('2d')!
  const texts = [
    { text: newformatDate(waterMarkYearMonthDay || new Date()), size: 12, opacity: 0.6 },
    { text: waterMarkDate ?? '', size: 18, weight: 600, opacity: 1 },
    { text: shopName && `门店:${shopName}`, size: 10, opacity: 0.6 },
    { text: waterMarkShopAddress && `地址:${waterMarkShopAddress}`, size: 10, opacity: 0.6 },
  ].flatMap(({ text, ...look }) => {
    // The font must be set before wrapping, since `measureText` measures with the font that the
    // context has at that moment.
    measure.font = fontOf(look)
    return text ? { ...look, lines: wrap(text, (line) => measure.measureText(line).width) } : []
  })
  // With one line for each of the four texts this is 15.6 + 23.4 + 13 + 13 and four spaces of 3,
  // thus 77, and the box is 89 high.
  const textHeight = texts.reduce(
    (sum, { lines, size }) => sum + lines.length * size * lineHeight + space,
    0,
  )
  const size = { width: padding + row + padding, height: padding + textHeight + padding }

  const canvas = createCanvas(size)
  const context = canvas.getContext('2d')!
  context.scale(devicePixelRatio, devicePixelRatio)
  context.fillStyle = 'rgba(0, 0, 0, 0.6)'
  context.fillRect(0, 0, size.width, size.height)

  context.fillStyle = 'white'
  context.beginPath()
  context.arc(padding + 2.5, padding + (texts[0]!.size * lineHeight) / 2, 2.5, 0, 2 * Math.PI)
  context.fill()

  context.textBaseline = 'middle'
  let top = padding
  for (const text of texts) {
    context.font = fontOf(text)
    context.globalAlpha = text.opacity
    for (const line of text.lines) {
      // `middle` puts the text's centre at the given height, so half a line is added to the top of
      // the line.
      context.fillText(line, padding + row - textWidth, top + (text.size * lineHeight) / 2)
      top += text.size * lineHeight
    }
    top += space
  }
  return { canvas, ...size }
}
