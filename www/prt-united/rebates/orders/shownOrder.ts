import { shallowRef } from 'vue'
import type { ActivityOrder } from './api'

/** The order that the list hands to its page: the backend tells of it only in the list. */
export const shownOrder = shallowRef<ActivityOrder>()
