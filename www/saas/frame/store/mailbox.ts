import { defineStore } from 'pinia'

interface Message {
  payload: unknown
}

/** The messages wait in a store, so that a sign-out drops them. */
const useMailbox = defineStore('msgEvents', {
  state: () => ({ events: {} as Record<string, Message> }),
})

/** One-shot messages between pages: the next page that asks for a name gets what was left for it. */
export const $share = {
  /** An empty payload is no message; several values travel as a list. */
  emit(name: string, ...values: unknown[]) {
    const payload = values.length > 1 ? values : values[0]
    if (name && payload) useMailbox().events[name] = { payload }
  },

  /** Gives the message, if there is one, and takes it out of the box unless `destroy` is false. */
  read<Payload>(name: string, destroy = true) {
    const { events } = useMailbox()
    const message = events[name]
    if (destroy) delete events[name]
    return message as { payload: Payload } | undefined
  },
}
