import { onScopeDispose, reactive, shallowRef } from 'vue'
import { newest } from '@shared/newest'

/**
 * Searches while the user types; the answer to the newest text wins.
 *
 *     const search = useTypedSearch(searchBrands, { accepts: (text) => text.length > 1 })
 *
 *     <m-search @input="search.type" @search="search.now" />
 *     <p v-for="brand in search.found">
 *
 * `ask` gets what has been found so far when it is asked `again`.
 */
export function useTypedSearch<Found>(
  ask: (text: string, sofar?: Found) => Promise<Found>,
  {
    wait = 500,
    firstAtOnce = false,
    keepsFound = false,
    accepts = (text) => !!text,
  }: {
    /** From the last key to the question, in ms. */
    wait?: number
    /** The first key after a pause doesn't wait. */
    firstAtOnce?: boolean
    /** What was found stays until another answer is there. */
    keepsFound?: boolean
    /** Whether a text is worth a question. */
    accepts?: (text: string) => boolean
  } = {},
) {
  const begin = newest()
  let timer: ReturnType<typeof setTimeout> | undefined
  let asked = ''
  let lastKey = 0

  const search = reactive({
    /** Nothing from the next key on, until its answer is there. */
    found: shallowRef<Found>(),
    /** An answer is on its way, or its question is about to be. */
    isBusy: false,
    /** Searches when no other key follows. */
    type(text: string) {
      clear()
      const isFirst = Date.now() - lastKey > wait
      lastKey = Date.now()
      if (!accepts(text)) return
      search.isBusy = true
      timer = setTimeout(run, firstAtOnce && isFirst ? 0 : wait, text)
    },
    /** Searches at once. */
    now(text: string) {
      clear()
      if (accepts(text)) void run(text)
    },
    /** Searches the same text once more. */
    again: () => run(asked, search.found),
  })

  function clear() {
    clearTimeout(timer)
    // Whatever is on its way comes too late.
    begin()
    search.isBusy = false
    if (!keepsFound) search.found = undefined
  }

  async function run(text: string, sofar?: Found) {
    const isNewest = begin()
    asked = text
    search.isBusy = true
    try {
      const found = await ask(text, sofar)
      if (isNewest()) search.found = found
    } finally {
      if (isNewest()) search.isBusy = false
    }
  }

  onScopeDispose(clear)
  return search
}
