/** The entries that the backend offers a shop's workbench, by business area. */
const entry = (id: number, name: string, icon: string, url: string, more: object = {}) => ({
  id,
  name,
  icon: `icon-${icon}`,
  url,
  ...more,
})

const areas = {
  order: [
    entry(1, '维保开单', 'weibaokaidan', 'orderWorkAdd'),
    entry(2, '洗车开单', 'xichekaidan', 'addWashOrder'),
    entry(3, '销售开单', 'xiaoshoukaidan', 'addSaleOrder'),
    entry(4, '综合订单', 'zonghedingdan', 'multipleOrder'),
    entry(5, '施工单', 'shigongdan', 'constructionOrder'),
    entry(6, '预约', 'yuyue', 'appointment'),
    entry(7, '到店预约', 'yuyue', 'reserveList'),
  ],
  market: [
    entry(11, '会员卡', 'huiyuanka', '', {
      childs: [
        { name: '门店次卡', icon: 'icon-huiyuanka', url: 'cardManage' },
        { name: '配置次卡', icon: 'icon-huiyuanka', url: 'cardTemplate' },
        { name: '会员储值', icon: 'icon-chuzhi', url: 'depositCard' },
      ],
    }),
    entry(12, '优惠券', 'youhuiquan', 'couponList'),
    entry(13, '定向营销', 'dingxiangyingxiao', 'targetMarketing'),
    entry(14, '秒杀活动', 'miaosha', 'activitySeckill'),
    entry(15, '抽奖活动', 'choujiang', 'activityLucky'),
    entry(16, '到店活动', 'mendianhuodong', 'activityManagement'),
    entry(17, '营销日历', 'kehuguanhuai', 'customerCaringCalendar'),
  ],
  manage: [entry(21, '客户查询', 'kehuguanli', 'customerList')],
  stock: [
    entry(31, '库存查询', 'kucunchaxun', 'inventoryList'),
    entry(32, '调拨收货', 'diaoboshouhuo', 'transferOrder'),
    entry(33, '采购', 'caigou', 'purchaseList'),
    entry(34, '供应商', 'gongyingshang', 'suppliersList'),
    entry(35, '盘点', 'pandian', 'checkInfoList'),
    entry(39, '损溢单', 'pandian', 'galList'),
    entry(43, '盘点任务', 'pandian', 'inventorySheet'),
    entry(44, '调整单', 'kucunchaxun', 'adjust'),
    entry(36, '入库记录', 'ruku', 'inBound'),
    entry(37, '出库记录', 'chuku', 'outBound'),
    entry(38, '出入库流水', 'liushui', 'outInFlow'),
  ],
  inventory: [
    entry(41, '铺货单', 'puhuo', 'spreadGoods'),
    entry(45, '铺货库存', 'kucunchaxun', 'spreadInventory'),
    entry(46, '铺货出入记录', 'churuku', 'spreadFlow'),
    entry(42, '货权单', 'huoquan', 'cargoSource'),
  ],
  finance: [
    entry(51, '营业报表', 'yingyebaobiao', 'report'),
    entry(52, '待收', 'yingshouyingfu', 'revenueList'),
    entry(53, '待付', 'yingshouyingfu', 'paymentsList'),
    entry(54, '余额提现', 'tixian', 'balanceHome'),
  ],
  base: [
    entry(61, '商品', 'shangpin', 'goodList'),
    entry(62, '服务项目', 'fuwuxiangmu', 'serviceList'),
  ],
}

let menu = [1, 2, 3, 4, 31, 32, 11, 12, 51]

export const shopMenu = () =>
  menu.map((id) =>
    Object.values(areas)
      .flat()
      .find((one) => one.id === id)!,
  )

export const setShopMenu = (ids: number[]) => {
  menu = ids
}

export const menuCatalogue = () =>
  Object.fromEntries(
    Object.entries(areas).map(([area, entries]) => [
      area,
      entries.map((one) => ({ ...one, checked: menu.includes(one.id) })),
    ]),
  )
