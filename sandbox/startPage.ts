/*
 * Builds the HTML of the page from which a person opens a product in a host. The entries describe
 * the products, and the helpers above them make the places where each one runs. For every entry,
 * card writes a section with a row per place, and link turns each host of a place into an address
 * under /open whose query holds the launch. The order of places matters, because the extra pages
 * open in the first host of the first place.
 */
import type { HostName, ProductId } from './hosts/names'

/**
 * One row of a card: a name, and a link for each label and host pair.
 */
interface Place {
  name: string
  /** What the address says besides product, host and page. */
  params?: Record<string, string>
  hosts: [label: string, host: HostName][]
}

interface Entry {
  id: ProductId
  /**
   * Its first character also serves as the card's badge, so it must not be empty.
   */
  name: string
  description: string
  color: string
  /** The page that hosts open first; the malls' own first pages are for developers. */
  page?: string
  /**
   * Must hold at least one place with at least one host, since card reads the first of each.
   */
  places: Place[]
  /** Pages that only a host's links lead to. */
  more?: [label: string, page: string][]
}

const app = (name: string, family: 'prt' | 'dravik' | 'olvane'): Place => ({
  name,
  hosts: [
    ['Android', `${family}-android`],
    ['iOS', `${family}-ios`],
  ],
})

/**
 * The same two hosts as app gives, with container=1 added to the address of both.
 */
const container = (name: string, family: 'prt' | 'dravik' | 'olvane'): Place => ({
  ...app(`${name} 离线容器`, family),
  params: { container: '1' },
})

/**
 * Called without arguments it leaves params undefined, which card can spread without adding
 * anything.
 */
const browser = (params?: Record<string, string>, name = '浏览器'): Place => ({
  name,
  params,
  hosts: [['打开', 'browser']],
})

const entries: Entry[] = [
  {
    id: 'saas',
    name: '门店管理',
    description: '接车、开单、客户、库存、营销、结算',
    color: '#1875f0',
    places: [app('Partora', 'prt'), browser()],
  },
  {
    id: 'prt-united',
    name: '配件商城',
    description: '询价、购物车、结算、售后、盈利活动',
    color: '#c83030',
    page: '/InquiryList?canCreate=1',
    places: [
      app('DraVik', 'dravik'),
      container('DraVik', 'dravik'),
      app('Olvane', 'olvane'),
      container('Olvane', 'olvane'),
      app('Partora', 'prt'),
      container('Partora', 'prt'),
      browser({ prePage: 'prth5', token: 'sandbox-mall-token' }, 'Partora H5 站'),
      browser({ isMock: '1' }),
    ],
    more: [
      ['购物车', '/ShopCart'],
      ['售后', '/PayOutList'],
      ['盈利活动', '/activity-list'],
      ['活动报名', '/activity-apply-list'],
      ['开发测试', '/test'],
    ],
  },
  {
    id: 'prt',
    name: '旧版配件商城',
    description: '商品搜索、商品详情、供应商店铺',
    color: '#cc1b23',
    page: '/searchGoods',
    places: [app('Partora', 'prt'), browser({ isMock: '1' })],
    more: [
      ['保养适配', '/adaptiveGoods'],
      ['开发测试', '/test'],
    ],
  },
]

const link = (label: string, params: Record<string, string | undefined>) => {
  // Drops undefined and empty values, so an entry without a page, such as 'saas', gets an address
  // with no route at all.
  const given = Object.entries(params).filter((param): param is [string, string] => !!param[1])
  // The query is encoded, so a route keeps its own query to itself: '/InquiryList?canCreate=1'
  // becomes route=%2FInquiryList%3FcanCreate%3D1. The ampersands between parameters are then
  // escaped for HTML, along with those in the label.
  return `<a href="/open?${new URLSearchParams(given)}">${label}</a>`.replaceAll('&', '&amp;')
}

const card = ({ id, name, description, color, page, places, more = [] }: Entry) => {
  // The place's name is renamed here because name already means the product's in this function.
  const rows = places.map(({ name: place, params, hosts }) => {
    const links = hosts.map(([label, host]) =>
      link(label, { product: id, host, route: page, ...params }),
    )
    return `<div><span>${place}</span>${links.join('')}</div>`
  })
  // The extra pages open in this host without the place's params: for 'prt-united' it is
  // 'dravik-android', outside the container.
  const host = places[0]!.hosts[0]![1]
  const pages = more.map(([label, route]) => link(label, { product: id, host, route }))
  return `<section style="--accent: ${color}">
<header><i>${name[0]}</i><div><h2>${name}</h2><p>${description}</p></div></header>
${rows.join('')}${pages.length ? `<nav>${pages.join('')}</nav>` : ''}
</section>`
}

/**
 * The --accent used here is set on each section by card, so one sheet serves all the products'
 * colours.
 */
const style = `
* { box-sizing: border-box; margin: 0 }
body { max-width: 960px; margin: 0 auto; padding: 20px 12px; background: #f4f6f9; color: #1f2329; font: 14px/1.5 system-ui, sans-serif }
h1 { font-size: 20px }
h1 + p { margin-bottom: 16px }
p { color: #8a919f; font-size: 12px }
main { display: grid; grid-template-columns: repeat(auto-fit, minmax(300px, 1fr)); align-items: start; gap: 8px }
section { padding: 12px; border-radius: 10px; background: #fff }
header { display: flex; align-items: center; padding-bottom: 8px }
h2 { font-size: 15px }
i { width: 40px; height: 40px; margin-right: 10px; border-radius: 10px; background: var(--accent); color: #fff; font: 600 18px/40px system-ui, sans-serif; text-align: center }
section > div { display: flex; align-items: center; padding: 4px 0; border-top: 1px solid #f0f2f5 }
section > div > span { flex: 1 }
a { min-width: 76px; padding: 9px 12px; border-radius: 20px; color: var(--accent); font-weight: 500; line-height: 22px; text-align: center; text-decoration: none }
a:hover, a:active { background: #f4f6f9 }
nav { display: flex; flex-wrap: wrap; margin: 0 -8px; padding-top: 4px; border-top: 1px solid #f0f2f5 }
nav a { min-width: 0; padding: 9px 8px; color: #646b78; font-weight: 400 }
`

/** Every product in every host it runs in, one tap each. */
export const startPage = () => `<!doctype html>
<html lang="zh-CN"><head><meta charset="utf-8"><title>Sandbox</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${style}</style></head>
<body><h1>城东汽车服务中心</h1><p>选择产品和打开它的 App</p><main>${entries.map(card).join('')}</main></body></html>`
