/** Resolves once the browser has drawn what there is: for what the first screen can do without. */
export const afterPaint = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
