import { defineComponent } from 'vue'
import { showToast } from 'vant'

// Stand-ins under the names of two features that are still to come, to be imported from there.
const tellToCome = () => void showToast('功能建设中')

/**
 * Scans the code of a coupon, an activity order or a member card and opens it. Gives back the code
 * when it is none of these.
 */
export async function scanQrcode(): Promise<string | undefined> {
  tellToCome()
  return undefined
}

/** What to do with a platform service code: verify it, or receive the goods it stands for. */
export const ScanCodePopup = defineComponent({
  props: { serviceCode: { type: String, required: true } },
  setup(_props, { expose }) {
    expose({ onShow: tellToCome })
    return () => null
  },
})
