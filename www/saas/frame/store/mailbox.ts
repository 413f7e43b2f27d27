import { defineStore } from 'pinia'
import type { EventName } from '../eventNames'

interface Message {
  payload: unknown
}

/** The messages wait in a store, so that a sign-out drops them. */
const useMailbox = defineStore('msgEvents', {
  state: () => ({ events: {} as Record<string, Message> }),
})

/** One-shot messages between pages: the next page that asks for a name gets what was left for it. */
export const $share = {
  /** An empty payload is no message. */
  emit<Payload>(name: EventName<Payload>, payload: NoInfer<Payload>) {
    if (name && payload) useMailbox().events[name] = { payload }
  },

  /** Gives the message, if there is one, and takes it out of the box unless `destroy` is false. */
  read<Payload>(name: EventName<Payload>, destroy = true) {
    const { events } = useMailbox()
    const message = events[name]
    if (destroy) delete events[name]
    return message as { payload: Payload } | undefined
  },
}
