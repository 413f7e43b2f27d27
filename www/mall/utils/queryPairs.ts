/** A link's query. Values stand as they are; records, lists and null as JSON. */
export const queryPairs = (query: object) =>
  Object.entries(query)
    .map(([key, value]) => `${key}=${typeof value === 'object' ? JSON.stringify(value) : value}`)
    .join('&')
