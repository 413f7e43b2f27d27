import { hostNames, type HostName, type ProductId } from './hosts/names'

const products: { id: ProductId; name: string; hosts: readonly HostName[] }[] = [
  { id: 'saas', name: '门店管理', hosts: ['browser', 'prt-android', 'prt-ios'] },
  { id: 'prt-united', name: '配件商城', hosts: hostNames },
  { id: 'prt', name: '配件商城（旧版）', hosts: ['browser', 'prt-android', 'prt-ios'] },
]

const link = (product: ProductId, host: HostName, container: boolean) => {
  const address = `/open?product=${product}&host=${host}${container ? '&container=1' : ''}`
  return `<a href="${address}">${host}${container ? ' · 离线容器' : ''}</a>`
}

const card = ({ id, name, hosts }: (typeof products)[number]) =>
  `<section><h2>${name}</h2>${hosts
    .flatMap((host) => [
      link(id, host, false),
      ...(host === 'browser' ? [] : [link(id, host, true)]),
    ])
    .join('')}</section>`

/** Every product in every host it runs in, one tap each. */
export const startPage = () => `<!doctype html>
<html lang="zh-CN"><head><meta charset="utf-8"><title>Sandbox</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
body { margin: 0 auto; padding: 12px; max-width: 600px; background: #f4f6f9; color: #1f2329; font: 15px sans-serif }
section { margin-bottom: 8px; padding: 12px; border-radius: 10px; background: #fff }
h2 { margin: 0 0 4px; font-size: 15px }
a { display: block; padding: 12px 0; color: #1875f0; text-decoration: none }
a + a { border-top: 1px solid #f0f2f5 }
</style></head><body>${products.map(card).join('')}</body></html>`
