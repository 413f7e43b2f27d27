import { recordIn } from '@mall/router/query'

type Warranty = { value?: number | string; unit?: string } | null

const cut = (text: string) => (text.length > 10 ? `${text.slice(0, 10)}...` : text)

/** For how long the goods are vouched for, in a few words each; none at all without such a list. */
export function warrantyTags(json?: string | null) {
  const warranties = recordIn<Warranty[]>(json)
  if (!Array.isArray(warranties)) return undefined
  return warranties
    .slice(0, 3)
    .flatMap((one) => (one?.value && one.unit ? [cut(`质保${one.value}${one.unit}`)] : []))
}
