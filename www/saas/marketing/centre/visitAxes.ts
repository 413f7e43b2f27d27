/** Five equal steps. */
const axis = (min: number, max: number) => ({ min, max, interval: (max - min) / 5 })

/** Room above the highest value, so that its label isn't cut off. */
const upperBound = (values: number[]) => 10 * Math.ceil(Math.max(0, ...values) / 9.5)
const lowerBound = (values: number[]) => 10 * Math.floor(Math.min(0, ...values) / 10)

export function visitsAxis(visits: number[]) {
  const top = upperBound(visits)
  return top ? axis(lowerBound(visits), top + 10) : axis(0, 50)
}

export function changeAxis(changes: number[]) {
  const [bottom, top] = [lowerBound(changes), upperBound(changes)]
  return top === bottom ? axis(0, 50) : axis(bottom, top)
}
