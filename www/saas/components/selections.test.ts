/*
 * Puts back whatever a test has mocked as soon as that test ends, so no mock carries over into the
 * next.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { androidHost } from '@saas/frame/host/fakeHost'
import CancelReason from './CancelReason.vue'
import { chartOption } from './chartOptions'
import VkCart from './VkCart.vue'
import VkUploadimg from './VkUploadimg.vue'
import ZelvoUpload from './ZelvoUpload.vue'

afterEach(() => rs.restoreAllMocks())
