import { local, session } from '@shared/storage'

type Storage = typeof local

/** Sets our values apart from those of the other products and clients that share the storage. */
const prefix = 'saas:'

function read<Value>(storage: Storage, key: string) {
  try {
    return (JSON.parse(storage.getItem(key) ?? 'null') ?? undefined) as Value | undefined
  } catch {
    return undefined
  }
}

const write = (storage: Storage, key: string, value: unknown) =>
  storage.setItem(key, JSON.stringify(value ?? null))

function clear(storage: Storage) {
  for (const key of storage.keys()) if (key.startsWith(prefix)) storage.removeItem(key)
}

/** What the app keeps until the page closes (`Session`), and what it keeps on the device (`Local`). */
export const CUserInfo = {
  getSession: <Value>(key: string) => read<Value>(session, prefix + key),
  setSession: (key: string, value: unknown) => write(session, prefix + key, value),
  getLocal: <Value>(key: string) => read<Value>(local, prefix + key),
  setLocal: (key: string, value: unknown) => write(local, prefix + key, value),

  clearSession: () => clear(session),
  clearAll() {
    clear(session)
    clear(local)
  },
}
