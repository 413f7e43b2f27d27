/** Sets our values apart from those of the other products and clients that share the storage. */
const prefix = 'saas:'

function read<Value>(storage: Storage, key: string) {
  return (JSON.parse(storage.getItem(prefix + key) ?? 'null') ?? undefined) as Value | undefined
}

function write(storage: Storage, key: string, value: unknown) {
  storage.setItem(prefix + key, JSON.stringify(value ?? null))
}

function clear(storage: Storage) {
  for (const key of Object.keys(storage)) if (key.startsWith(prefix)) storage.removeItem(key)
}

/** What the app keeps until the page closes (`Session`), and what it keeps on the device (`Local`). */
export const CUserInfo = {
  getSession: <Value>(key: string) => read<Value>(sessionStorage, key),
  setSession: (key: string, value: unknown) => write(sessionStorage, key, value),
  getLocal: <Value>(key: string) => read<Value>(localStorage, key),
  setLocal: (key: string, value: unknown) => write(localStorage, key, value),

  clearSession: () => clear(sessionStorage),
  clearAll() {
    clear(sessionStorage)
    clear(localStorage)
  },
}
