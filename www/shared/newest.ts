/**
 * The newest answer wins. Call the returned function as a request goes out; what it gives back
 * tells, when the answer is there, whether no newer request has gone out since.
 *
 *     const begin = newest()
 *     const isNewest = begin()
 *     const answer = await request()
 *     if (isNewest()) record.value = answer
 */
export function newest() {
  let last = 0
  return () => {
    const mine = ++last
    return () => mine === last
  }
}
