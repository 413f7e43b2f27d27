import { toast } from '@mall/dialogs/toast'
import { useLeave, usePageTimers } from '@mall/router/pageHooks'
import { oneAtATime } from '@shared/oneAtATime'
import { useIsShown } from '@shared/useIsShown'
import { reportEvent } from '../../frame/reports'
import { scTrack } from '../../frame/scTrack'
import type { MallCarInfo } from '../newDemand'
import { useDemandStore } from '../store'
import { useQuestion } from '../useQuestion'
import { existCarTypeDemand, getCarPictureRule } from './api'
import { goOnWithCar } from './goOnWithCar'

/** How a car was found, in the words of the reports: what the user did, and who told the car. */
const origins = {
  link: { way: 'url携带车型', source: '原生URL传入' },
  arrival: { way: '到店记录选车', source: '调原生jsb直接获取' },
  photo: { way: '拍照识别VIN码', source: '调原生jsb直接获取' },
  vin: { way: '拍照识别VIN码', source: 'VIN码识别车型选择' },
  picker: { way: '手动选择车型', source: '手动选择五级车型' },
  owner: { way: '手动选择车型', source: '车主手机号关联车型选择' },
}

type CarOrigin = keyof typeof origins

export const trackWay = (origin: CarOrigin) => scTrack(`选车型弹窗_${origins[origin].way}`)

/**
 * What follows once the car of a demand is found, on whichever page: its open demands, or the parts
 * of a new one. The page shows `<open-demands :question="choice.openDemands" />`.
 */
export function useCarChoice(arrivalRecordId: string) {
  const store = useDemandStore()
  const isShown = useIsShown()
  const leave = useLeave()
  const { after } = usePageTimers()
  const openDemands = useQuestion<{ car: MallCarInfo; count: number }, 'append' | 'create'>()

  function giveUp() {
    scTrack('选车型弹窗_关闭弹窗')
    leave()
  }

  function report(car: MallCarInfo, origin: CarOrigin) {
    const { way, source } = origins[origin]
    const carInfo = JSON.stringify(car)
    scTrack('完成车型选择', { way, carInfo })
    reportEvent({ eventName: '发起采购需求车型来源', desc: source, extra: carInfo })
  }

  function showDemands([enquiryNo, ...others]: string[], { vinCode, tid }: MallCarInfo) {
    scTrack('选完车型-查看历史需求')
    if (others.length) leave({ path: '/InquiryList', query: { val: vinCode || tid } })
    else leave({ path: '/InquiryDetail', query: { enquiryNo } })
  }

  async function beginDemand(car: MallCarInfo) {
    const rule = await getCarPictureRule(car.carBrand)
    if (!isShown.value) return
    store.begin(car)
    scTrack('选完车型-开始添加配件')
    goOnWithCar(rule, { arrivalRecordId }, 'replace')
  }

  const take = oneAtATime(async (car: MallCarInfo, origin: CarOrigin) => {
    // The host may have taken its time to find it.
    if (!isShown.value) return
    if (!car.tid && !car.vinCode) {
      toast('车型数据异常')
      after(2000, giveUp)
      return
    }
    report(car, origin)
    // Whoever can't be told of open demands begins a new one.
    const demands = await existCarTypeDemand(car).catch(() => [])
    if (!demands.length) {
      await beginDemand(car)
    } else if (origin === 'link') {
      showDemands(demands, car)
    } else {
      const answer = await openDemands.ask({ car, count: demands.length })
      if (answer) scTrack(`重复需求弹窗_${answer === 'append' ? '追加配件' : '创建新单'}`)
      if (answer === 'append') showDemands(demands, car)
      if (answer === 'create') await beginDemand(car)
    }
  })

  return { take, giveUp, openDemands }
}
