const drawn = (shape: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="700"><rect width="900" height="700" fill="#fff"/><g fill="none" stroke="#646b78" stroke-width="8">${shape}</g></svg>`,
  )}`

const disc = drawn('<circle cx="330" cy="350" r="220"/><circle cx="330" cy="350" r="70"/>')
const pad = drawn('<path d="M150 250h600l-60 220H210z"/><path d="M210 300h480"/>')
const both = drawn(
  '<circle cx="330" cy="350" r="220"/><circle cx="330" cy="350" r="70"/><path d="M640 240h160v220H640z"/>',
)

export const pictures = [pad, disc, both]

export const drawings = [
  {
    picUrl: both,
    picNo: '615-10',
    orderNo: 7,
    picHotspots: [{ minX: 620, minY: 220, maxX: 820, maxY: 480 }],
    name: '前刹车片',
    oe: '5Q0698151',
    count: 4,
  },
  { picUrl: pad, picNo: '615-11', orderNo: 2 },
]
