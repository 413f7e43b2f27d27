import { insist } from './http'

/** Records kept in memory for the server's life, so that what a page saves it can show again. */
export function records<Item extends { id: string | number }>(items: Item[]) {
  let nextId = 1000
  const find = (id: unknown) => items.find((item) => String(item.id) === String(id))

  /** The record of that id; a page that asks for another one is refused. */
  function get(id: unknown): Item {
    const known = find(id)
    insist(known, '记录不存在')
    return known
  }

  /** Adds a record, whatever id it comes with. */
  function add(fields: Partial<Item>): Item {
    const added = { ...fields, id: String(nextId++) } as Item
    items.unshift(added)
    return added
  }

  /** Lays the fields over the record of their id. */
  const change = (fields: Partial<Item>): Item => Object.assign(get(fields.id), fields)

  return {
    all: items,
    find,
    get,
    add,
    change,
    /** For requests that do both: what has no id is new. */
    save: (fields: Partial<Item>) => (fields.id ? change(fields) : add(fields)),
    remove(id: unknown) {
      const known = find(id)
      if (known) items.splice(items.indexOf(known), 1)
    },
  }
}
