/** Records kept in memory for the server's life, so that what a page saves it can show again. */
export function records<Item extends { id: string | number }>(items: Item[]) {
  let nextId = 1000
  const find = (id: unknown) => items.find((item) => String(item.id) === String(id))
  return {
    all: items,
    find,
    /** Lays the fields over the record of that id, or adds a new one. */
    save(fields: Partial<Item>): Item {
      const known = find(fields.id)
      if (known) return Object.assign(known, fields)
      const added = { ...fields, id: fields.id || String(nextId++) } as Item
      items.unshift(added)
      return added
    },
    remove(id: unknown) {
      const known = find(id)
      if (known) items.splice(items.indexOf(known), 1)
    },
  }
}
