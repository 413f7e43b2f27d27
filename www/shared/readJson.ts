/**
 * Reads a host's or a code's record. Numbers that are too long for one stay texts: they are ids, and
 * `JSON.parse` would round them.
 */
export const readJson = (text: string): unknown =>
  JSON.parse(
    text.replace(/"(?:\\.|[^"\\])*"|-?\d+(?:\.\d+)?(?:[eE][+-]?\d+)?/g, (token) =>
      /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token,
    ),
  )
