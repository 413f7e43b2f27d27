import { type CustomerServiceRequest, openCustomerService } from './nativeApi'

/** Opens the chat with the mall's service; about an item, its card shows first. */
export const openServiceChat = (item?: Omit<CustomerServiceRequest, 'serviceType'>) =>
  openCustomerService({
    serviceType: 'prtService',
    isAutoShow: !!item,
    isAutoSend: false,
    ...item,
  })
