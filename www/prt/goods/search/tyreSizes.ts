import type { PickerOption } from 'vant'
import type { ChosenFacets } from '@mall/goods/goods'
import type { TyreWidth } from '@mall/goods/useFacets'

/** A size's parts by their keys among the attributes: width, aspect ratio and rim. */
const keys = ['30101', '30102', '30103']

export const isSizePart = ({ key }: { key: string }) => keys.includes(key)

/** The choices with another tyre size; parts that it lacks are left out. */
export const withSize = ({ attr }: Pick<ChosenFacets, 'attr'>, parts: string[]) => [
  ...attr.filter((one) => !isSizePart(one)),
  ...keys.flatMap((key, place) => (parts[place] ? [{ key, value: parts[place] }] : [])),
]

const option = (text: string, children?: PickerOption[]) => ({ text, value: text, children })

/** Not every width has ratios and rims. The picker needs all its wheels: one with an empty part, then. */
const orNone = <Part extends object>(parts: Part[] | null | undefined, none: Part) =>
  parts?.length ? parts : [none]

export const sizeOptions = (widths: TyreWidth[]) =>
  widths.map(({ width, aspectRatioList }) =>
    option(
      width,
      orNone(aspectRatioList, { aspectRatio: '' }).map(({ aspectRatio, rimList }) =>
        option(
          aspectRatio,
          orNone(rimList, { rim: '' }).map(({ rim }) => option(rim)),
        ),
      ),
    ),
  )

/** The way through the middle of each column. */
export function middleOf(options: PickerOption[]): string[] {
  const middle = options[Math.floor((options.length - 1) / 2)]
  return middle ? [String(middle.value), ...middleOf(middle['children'] ?? [])] : []
}
