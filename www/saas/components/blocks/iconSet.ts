import type { Component } from 'vue'
import AlipayLine from '~icons/icon-park-outline/alipay'
import CalendarLine from '~icons/icon-park-outline/calendar'
import CarLine from '~icons/icon-park-outline/car'
import ChartHistogramLine from '~icons/icon-park-outline/chart-histogram'
import DegreeHatLine from '~icons/icon-park-outline/degree-hat'
import DeleteLine from '~icons/icon-park-outline/delete'
import EditLine from '~icons/icon-park-outline/edit'
import ExchangeLine from '~icons/icon-park-outline/exchange'
import FilterLine from '~icons/icon-park-outline/filter'
import ForbidLine from '~icons/icon-park-outline/forbid'
import FundsLine from '~icons/icon-park-outline/funds'
import HomeLine from '~icons/icon-park-outline/home'
import LinkLine from '~icons/icon-park-outline/link'
import ListCheckboxLine from '~icons/icon-park-outline/list-checkbox'
import ListViewLine from '~icons/icon-park-outline/list-view'
import PowerLine from '~icons/icon-park-outline/power'
import RoundLine from '~icons/icon-park-outline/round'
import SalesReportLine from '~icons/icon-park-outline/sales-report'
import ScanLine from '~icons/icon-park-outline/scan'
import SwitchLine from '~icons/icon-park-outline/switch'
import ToolLine from '~icons/icon-park-outline/tool'
import TwoDimensionalCodeLine from '~icons/icon-park-outline/two-dimensional-code'
import UserLine from '~icons/icon-park-outline/user'
import AddOne from '~icons/icon-park-twotone/add-one'
import Announcement from '~icons/icon-park-twotone/announcement'
import ApplicationOne from '~icons/icon-park-twotone/application-one'
import Appointment from '~icons/icon-park-twotone/appointment'
import Attention from '~icons/icon-park-twotone/attention'
import BankCard from '~icons/icon-park-twotone/bank-card'
import BankCardOne from '~icons/icon-park-twotone/bank-card-one'
import BankCardTwo from '~icons/icon-park-twotone/bank-card-two'
import BankTransfer from '~icons/icon-park-twotone/bank-transfer'
import Bill from '~icons/icon-park-twotone/bill'
import Box from '~icons/icon-park-twotone/box'
import BubbleChart from '~icons/icon-park-twotone/bubble-chart'
import BuildingTwo from '~icons/icon-park-twotone/building-two'
import Calculator from '~icons/icon-park-twotone/calculator'
import CalendarThirty from '~icons/icon-park-twotone/calendar-thirty'
import Car from '~icons/icon-park-twotone/car'
import CategoryManagement from '~icons/icon-park-twotone/category-management'
import Certificate from '~icons/icon-park-twotone/certificate'
import CheckOne from '~icons/icon-park-twotone/check-one'
import CloseOne from '~icons/icon-park-twotone/close-one'
import Commodity from '~icons/icon-park-twotone/commodity'
import Coupon from '~icons/icon-park-twotone/coupon'
import Crown from '~icons/icon-park-twotone/crown'
import Data from '~icons/icon-park-twotone/data'
import Delivery from '~icons/icon-park-twotone/delivery'
import FlashPayment from '~icons/icon-park-twotone/flash-payment'
import FriendsCircle from '~icons/icon-park-twotone/friends-circle'
import Gift from '~icons/icon-park-twotone/gift'
import HeadsetOne from '~icons/icon-park-twotone/headset-one'
import IdCard from '~icons/icon-park-twotone/id-card'
import InboxIn from '~icons/icon-park-twotone/inbox-in'
import Message from '~icons/icon-park-twotone/message'
import MoreApp from '~icons/icon-park-twotone/more-app'
import OilIndustry from '~icons/icon-park-twotone/oil-industry'
import Order from '~icons/icon-park-twotone/order'
import PaperMoney from '~icons/icon-park-twotone/paper-money'
import PeoplePlus from '~icons/icon-park-twotone/people-plus'
import PeoplesTwo from '~icons/icon-park-twotone/peoples-two'
import Pic from '~icons/icon-park-twotone/pic'
import ReduceOne from '~icons/icon-park-twotone/reduce-one'
import ScanSetting from '~icons/icon-park-twotone/scan-setting'
import Search from '~icons/icon-park-twotone/search'
import ShareTwo from '~icons/icon-park-twotone/share-two'
import Shop from '~icons/icon-park-twotone/shop'
import Shopping from '~icons/icon-park-twotone/shopping'
import TableReport from '~icons/icon-park-twotone/table-report'
import TireSwing from '~icons/icon-park-twotone/tire-swing'
import Tool from '~icons/icon-park-twotone/tool'
import Toolkit from '~icons/icon-park-twotone/toolkit'
import Transaction from '~icons/icon-park-twotone/transaction'
import TransactionOrder from '~icons/icon-park-twotone/transaction-order'
import Transfer from '~icons/icon-park-twotone/transfer'
import Transport from '~icons/icon-park-twotone/transport'
import VolumeNotice from '~icons/icon-park-twotone/volume-notice'
import Wallet from '~icons/icon-park-twotone/wallet'
import WalletOne from '~icons/icon-park-twotone/wallet-one'
import Wechat from '~icons/icon-park-twotone/wechat'
import WeixinMiniApp from '~icons/icon-park-twotone/weixin-mini-app'

interface Icon {
  icon: Component
  color?: string
}

const icons = {
  // The menus: two tones, in the accent colour.
  'icon-saoma1': { icon: ScanLine },
  'icon-jieche1': { icon: Car },
  'icon-daodianjilu': { icon: Order },
  'icon-shipeichaxun': { icon: Search },
  'icon-baoyangshipei': { icon: OilIndustry },
  'icon-luntaishipei': { icon: TireSwing },
  'icon-yaoyue': { icon: PeoplePlus },
  'icon-pingtaidingdan': { icon: TransactionOrder },
  'icon-yanmajilu': { icon: Transaction },
  'icon-jiesuanduizhang': { icon: Bill },
  'icon-shouhouzhongxin': { icon: HeadsetOne },
  'icon-yanmahexiao': { icon: Transaction },
  'icon-saomashouhuo': { icon: ScanSetting },
  'icon-gengduo': { icon: MoreApp },
  'icon-weibaokaidan': { icon: Tool },
  'icon-xichekaidan': { icon: BubbleChart },
  'icon-xiaoshoukaidan': { icon: Shopping },
  'icon-zonghedingdan': { icon: ListViewLine },
  'icon-shigongdan': { icon: Toolkit },
  'icon-yuyue': { icon: Appointment },
  'icon-kehuguanli': { icon: PeoplesTwo },
  'icon-kehuguanhuai': { icon: Gift },
  'icon-dingxiangyingxiao': { icon: VolumeNotice },
  'icon-huiyuanka': { icon: BankCard },
  'icon-chuzhi': { icon: Wallet },
  'icon-youhuiquan': { icon: Coupon },
  'icon-miaosha': { icon: FlashPayment },
  'icon-choujiang': { icon: Crown },
  'icon-mendianhuodong': { icon: Announcement },
  'icon-kucunchaxun': { icon: Data },
  'icon-churuku': { icon: InboxIn },
  'icon-pandian': { icon: Calculator },
  'icon-diaoboshouhuo': { icon: Transfer },
  'icon-caigou': { icon: Delivery },
  'icon-gongyingshang': { icon: BuildingTwo },
  'icon-huoquan': { icon: Box },
  'icon-puhuo': { icon: Transport },
  'icon-yingyebaobiao': { icon: ChartHistogramLine },
  'icon-yingshouyingfu': { icon: TableReport },
  'icon-tixian': { icon: FundsLine },
  'icon-shangpin': { icon: Commodity },
  'icon-fuwuxiangmu': { icon: CategoryManagement },
  'icon-cangku': { icon: ApplicationOne },
  'icon-yuangong': { icon: IdCard },

  // The bottom bar.
  'icon-gongzuotai': { icon: HomeLine },
  'icon-kehuyingxiao': { icon: SalesReportLine },
  'icon-yewudingdan': { icon: ListCheckboxLine },
  'icon-qichescholia': { icon: DegreeHatLine },
  'icon-mendianguanli': { icon: UserLine },

  // Marks and small signs.
  'icon-tianjia-zhengchang': { icon: AddOne },
  'icon-tianjia-jinyong': { icon: CheckOne, color: '#b6bcc8' },
  'icon-qingchu': { icon: ReduceOne, color: '#f95355' },
  'icon-qingchu1': { icon: CloseOne, color: '#8a919f' },
  'icon-xuanzhong': { icon: CheckOne, color: '#0dac72' },
  'icon-duigou-gouxuan-dui': { icon: CheckOne },
  'icon-gou-dui-gouxuan': { icon: RoundLine, color: '#b6bcc8' },
  'icon-tishi-tixing-jingshi-cuowu': { icon: Attention, color: '#ff7700' },
  'icon-qiehuan': { icon: SwitchLine },
  'icon-huanche': { icon: ExchangeLine },
  'icon-shaixuan': { icon: FilterLine },
  'icon-rili': { icon: CalendarLine },
  'icon-edit': { icon: EditLine },
  'icon-delete': { icon: DeleteLine },
  'icon-zuofei': { icon: ForbidLine },
  'icon-qrcode': { icon: TwoDimensionalCodeLine },
  'icon-erweima': { icon: TwoDimensionalCodeLine },
  'icon-car-line': { icon: CarLine },
  'icon-banshou': { icon: ToolLine },
  'icon-banshou-gongju-shezhi1': { icon: ToolLine },

  // Shops and their business.
  'icon-mendiantab': { icon: Shop },
  'icon-store-color': { icon: Shop },
  'icon-mendian-xian': { icon: Shop },
  'icon-maral': { icon: Certificate, color: '#ff7700' },
  'icon-gengduo-jingqingqidai': { icon: Appointment },
  'icon-riqi-nianyue-yuefen': { icon: CalendarThirty },
  'icon-qia': { icon: BankCard },
  'icon-getcash': { icon: Bill },
  'icon-settle': { icon: WalletOne },

  // Sharing.
  'icon-weixin': { icon: Wechat, color: '#07c160' },
  'icon-pengyouquan3': { icon: FriendsCircle, color: '#07c160' },
  'icon-lianjie': { icon: LinkLine },
  'icon-xiaochengxu': { icon: WeixinMiniApp },
  'icon-haibao': { icon: Pic },
  'icon-share': { icon: ShareTwo },
  'icon-huodonghaibao': { icon: Pic },
  'icon-duanxin': { icon: Message },
  'icon-data': { icon: ChartHistogramLine },
  'icon-xiajia': { icon: PowerLine },

  // Ways to pay.
  'icon-wechat': { icon: Wechat, color: '#07c160' },
  'icon-alipay': { icon: AlipayLine, color: '#1677ff' },
  'icon-cash': { icon: PaperMoney, color: '#ff7700' },
  'icon-union-pay': { icon: BankCardOne, color: '#f95355' },
  'icon-credit-card': { icon: BankCardTwo, color: '#1875f0' },
  'icon-transfer': { icon: BankTransfer, color: '#0dac72' },
} satisfies Record<string, Icon>

export type IconName = keyof typeof icons

/** Icons by the names that the backend's menus and our value tables use. */
export const iconSet: Record<string, Icon | undefined> = icons

/** What menu entries are about, by parts of their routes' names: the first that fits counts. */
const subjects: [part: RegExp, icon: IconName][] = [
  [/wash/i, 'icon-xichekaidan'],
  [/sale/i, 'icon-xiaoshoukaidan'],
  [/construction/i, 'icon-shigongdan'],
  [/orderWork|workOrder/i, 'icon-weibaokaidan'],
  [/reserv|appointment$|invite/i, 'icon-yuyue'],
  [/arrive|welcome/i, 'icon-daodianjilu'],
  [/verif/i, 'icon-yanmajilu'],
  [/cash|settle|reconcil/i, 'icon-jiesuanduizhang'],
  [/seckill|second_kill/i, 'icon-miaosha'],
  [/lucky/i, 'icon-choujiang'],
  [/coupon/i, 'icon-youhuiquan'],
  [/deposit/i, 'icon-chuzhi'],
  [/card/i, 'icon-huiyuanka'],
  [/activity/i, 'icon-mendianhuodong'],
  [/target|group/i, 'icon-dingxiangyingxiao'],
  [/caring/i, 'icon-kehuguanhuai'],
  [/customer|appoint/i, 'icon-kehuguanli'],
  [/tire/i, 'icon-luntaishipei'],
  [/maintenance/i, 'icon-baoyangshipei'],
  [/adapt/i, 'icon-shipeichaxun'],
  [/supplier/i, 'icon-gongyingshang'],
  [/purchase/i, 'icon-caigou'],
  [/transfer/i, 'icon-diaoboshouhuo'],
  [/check|inventorySheet|gal/i, 'icon-pandian'],
  [/bound|flow/i, 'icon-churuku'],
  [/inventory|adjust/i, 'icon-kucunchaxun'],
  [/spread/i, 'icon-puhuo'],
  [/cargo/i, 'icon-huoquan'],
  [/balance/i, 'icon-tixian'],
  [/report/i, 'icon-yingyebaobiao'],
  [/revenue|payments|accounts/i, 'icon-yingshouyingfu'],
  [/service/i, 'icon-fuwuxiangmu'],
  [/good/i, 'icon-shangpin'],
  [/order/i, 'icon-zonghedingdan'],
  [/store/i, 'icon-mendian-xian'],
]

/** For a menu entry whose icon we don't have. */
export const iconOfRoute = (route: string) =>
  icons[subjects.find(([part]) => part.test(route))?.[1] ?? 'icon-gengduo'] as Icon
