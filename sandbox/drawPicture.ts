export async function drawPicture(address: string): Promise<string> {
  const { icons } = await import('@iconify-json/icon-park-twotone')
  const icon = icons.icons[address.replace(/^.*\/|\.svg$/g, '')]
  if (!icon) throw new Error(`no icon for ${address}`)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="-24 -24 96 96" color="#1875f0">
<path fill="#f0f6ff" d="M-24-24h96v96h-96z"/>${icon.body}</svg>`
}
