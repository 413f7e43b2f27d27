import { ref } from 'vue'
import { isInApp } from '@mall/host/ua'
import { recordIn } from '@mall/router/query'
import { getPrtServiceCount } from '../../frame/nativeApi'

type Answer = Awaited<ReturnType<typeof getPrtServiceCount>>

declare global {
  interface Window {
    /** Shop apps tell by it that something has come in the chat with the mall's service. */
    messagePostBack?: (answer: Answer | string) => void
  }
}

function decoded(text = '') {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** What waits for the user in the chat with the mall's service. */
export function useServiceMessage() {
  const unread = ref<{ unreadCount: number; text: string; time: number }>()

  function take({ success, data }: Answer) {
    unread.value = success && data ? { ...data, text: decoded(data.message) } : undefined
  }

  void getPrtServiceCount().then(take)
  if (isInApp()) {
    window.messagePostBack = (told) => {
      const answer = recordIn<Answer>(told)
      if (answer) take(answer)
    }
  }
  return unread
}
