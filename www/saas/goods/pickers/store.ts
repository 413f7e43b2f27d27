import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getGoodsList, getServiceList } from '../offer'
import { getLocalServices } from '../services/api'

/** The services that an order can take up, each for the hours of the car's class. */
export const usePickableServicesStore = defineStore('pickers/services', () =>
  usePagedList(getServiceList),
)

/** The goods that an order can take up, with their stock. */
export const usePickableGoodsStore = defineStore('pickers/goods', () => usePagedList(getGoodsList))

/** All services that the shop offers. */
export const useShopServicesStore = defineStore('pickers/shopServices', () =>
  usePagedList(getLocalServices, { rowKey: 'code' }),
)
