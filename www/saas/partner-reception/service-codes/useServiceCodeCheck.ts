import { computed, ref, watch } from 'vue'
import { confirmed } from '@shared/confirmed'
import { newest } from '@shared/newest'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import {
  type CodeInChannel,
  findServiceCodeSource,
  getServiceCodeInfo,
  type ServiceCodeChannel,
} from './api'

/** Without an answer the user, who has the code at hand, may still know where it was sold. */
async function findChannels(serviceCode: string) {
  try {
    return (await findServiceCodeSource(serviceCode)) ?? []
  } catch (failure) {
    if (failure instanceof Error) throw failure
    return []
  }
}

const openConfirmation = async (code: CodeInChannel) => {
  await getServiceCodeInfo(code)
  return () => core.router.push({ name: 'verificationConfirm', query: { ...code } })
}

const openChannels = (serviceCode: string, channels?: ServiceCodeChannel[]) =>
  core.router.push({ name: 'verificationChannel', query: { serviceCode }, params: { channels } })

async function findWay(serviceCode: string) {
  const channels = await findChannels(serviceCode)
  const [first, ...others] = channels
  if (others.length) return () => openChannels(serviceCode, channels)
  if (first) return openConfirmation({ serviceCode, channelType: first.channelType })
  return async () => {
    const title = '无法判断渠道，请从全渠道中正确选择'
    if (await confirmed({ title })) await openChannels(serviceCode)
  }
}

/**
 * Leads from a code to its redemption, by way of the channels if it may come from several. Whoever
 * leaves the page meanwhile, or closes the sheet (`isOpen`), is led nowhere.
 */
export function useServiceCodeCheck(isOpen: () => boolean = () => true) {
  const isShown = useIsShown()
  const isWanted = computed(() => isShown.value && isOpen())
  const isBusy = ref(false)
  const begin = newest()

  // Opened again, the sheet may be for another code.
  watch(isWanted, () => {
    begin()
    isBusy.value = false
  })

  async function follow(way: Promise<() => unknown>) {
    const isNewest = begin()
    isBusy.value = true
    try {
      const goOn = await way
      if (isNewest() && isWanted.value) void goOn()
    } finally {
      if (isNewest()) isBusy.value = false
    }
  }

  return {
    isBusy,
    check: (serviceCode: string) => follow(findWay(serviceCode)),
    /** For a code whose channel the user has chosen. */
    confirm: (code: CodeInChannel) => follow(openConfirmation(code)),
  }
}
