interface Step {
  /** Where the words stand, seen from the block. A block that still grows has them `inside`. */
  place: 'above' | 'inside' | 'under'
  button: string
  text: string[]
}

export const steps: Step[] = [
  {
    place: 'inside',
    button: '下一步',
    text: [
      '新增【任务列表】功能：',
      '可以快速查看和操作当前门店【待派工、待完工、待采补】任务，之后会支持更多任务类型提醒，而且可配置哟～^_^!',
    ],
  },
  {
    place: 'under',
    button: '下一步',
    text: [
      '1.【门店管理】功能换了新入口，点击【更多功能】查看全部功能；',
      '2.系统优化清晰了工单和订单的定义，工单包括维保单和洗车单，订单指纯销售订单。支持以工单或订单来分开列表查询，也支持查看全部综合订单(包括所有工单和销售订单)；',
      '3.新增【施工单】单据，建工单后如有服务会自动生成施工单来记录对应工单所需施工的服务，以及施工的技师，之后会支持完整的车间作业流程，包括车检、施工、返工、质检等',
    ],
  },
  {
    place: 'above',
    button: '开始使用',
    text: [
      '【门店金额提现】、【Partora采购单同步开关】、【门店信息管理】换了新入口，点击“我的”进入查看哟～',
    ],
  },
]
