import { showFailToast } from 'vant'
import { hostTooOldFor } from '@saas/frame/host/hostGate'

/**
 * For the page's own file picker, on its way down (`@click.capture`): hosts that are too old for it
 * never see the tap.
 */
export function refuseOldHost(event: MouseEvent) {
  if (!hostTooOldFor('photo')) return
  event.preventDefault()
  event.stopPropagation()
  showFailToast('请升级app版本')
}

/** The picker's `capture`: some hosts have the camera only. */
export const photoSource = () => (hostTooOldFor('photoAlbum') ? 'camera' : undefined)
