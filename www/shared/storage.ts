/**
 * A storage that stops nobody. Other pages of the same origin may have filled it: what can't be written is
 * kept in memory for this page's life, and what can't be read counts as absent.
 */
function steady(open: () => Storage) {
  const unwritten = new Map<string, string>()

  function attempt<Result>(use: (storage: Storage) => Result): Result | undefined {
    try {
      return use(open())
    } catch {
      return undefined
    }
  }

  return {
    getItem: (key: string): string | null =>
      unwritten.get(key) ?? attempt((storage) => storage.getItem(key)) ?? null,

    setItem(key: string, value: string) {
      unwritten.set(key, value)
      attempt((storage) => {
        // An older value would be back after a reload.
        storage.removeItem(key)
        storage.setItem(key, value)
        unwritten.delete(key)
      })
    },

    removeItem(key: string) {
      unwritten.delete(key)
      attempt((storage) => storage.removeItem(key))
    },

    keys: () => [...unwritten.keys(), ...(attempt(Object.keys) ?? [])],
  }
}

export const local = steady(() => localStorage)
export const session = steady(() => sessionStorage)
