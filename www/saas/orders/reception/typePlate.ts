/** A plate while it is typed, a cell for each character; a blank is a cell that was emptied. */
export interface TypedPlate {
  plate: string
  /** The cell that the next key fills. */
  cursor: number
}

/** What a key does to a plate of so many cells. */
export function typePlate({ plate, cursor }: TypedPlate, key: string, cells: number): TypedPlate {
  const characters = [...plate]
  if (key !== 'delete') {
    if (cursor >= cells) return { plate, cursor }
    characters[cursor] = key
    return { plate: characters.join(''), cursor: cursor + 1 }
  }
  // From an empty cell the one before it is emptied.
  const emptied = Math.max(plate[cursor]?.trim() ? cursor : cursor - 1, 0)
  characters[emptied] = ' '
  return { plate: characters.join('').trimEnd(), cursor: emptied }
}
