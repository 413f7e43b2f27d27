/** Appends a script to the page, once the page has painted what it has to show. */
export function loadScript(address: string, onload: () => void, parent = 'body') {
  if (!address) throw new Error('argument "path" is required !')
  const insert = () => {
    const script = document.createElement('script')
    script.src = address
    script.type = 'text/javascript'
    script.onload = onload
    document.getElementsByTagName(parent)[0]!.appendChild(script)
  }
  if (document.visibilityState !== 'visible') {
    insert()
    return
  }
  requestAnimationFrame(() => {
    const image = new Image()
    image.onload = insert
    image.onerror = insert
    image.src = 'data:,'
  })
}
