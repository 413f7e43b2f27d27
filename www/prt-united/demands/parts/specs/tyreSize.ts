import type { CustomSpecNode } from './api'

/** "205/55R16" from its width, aspect ratio and rim. */
export const sizeText = ([width, ratio, rim]: string[]) => `${width}/${ratio}R${rim}`

const smallest = (nodes: CustomSpecNode[]) =>
  nodes.reduce((least, node) => (parseFloat(node.value) < parseFloat(least.value) ? node : least))

/**
 * Where the picker starts: at a size, as far as the values have it; without one at the smallest of
 * each column.
 */
export function startAt(nodes: CustomSpecNode[], size?: string): string[] {
  const wanted = size?.split(/[/R]/)
  const path: string[] = []
  for (let column = nodes; column.length;) {
    const node = wanted
      ? (column.find(({ value }) => value === wanted[path.length]) ?? column[0]!)
      : smallest(column)
    path.push(node.value)
    column = node.children ?? []
  }
  return path
}
