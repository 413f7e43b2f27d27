import type { VNode } from 'vue'

/** Whether a component has put nothing into the document: one that fails while it draws leaves a comment. */
export function drawsNothing(drawn: VNode): boolean {
  let node = drawn
  while (node.component) node = node.component.subTree
  const last = node.anchor ?? node.el
  for (let part = node.el as Node | null; part; part = part.nextSibling) {
    if (part instanceof Element) return false
    if (part === last) break
  }
  return true
}
