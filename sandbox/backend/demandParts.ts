/*
 * Answers the requests that turn a typed word into a part of a demand. What is said about a part
 * comes mostly from the table `samples`: `search` finds names, `match` settles on one, and
 * `relations` and `attributes` add what goes with it and what has to be chosen. Saving makes items
 * of the chosen parts and puts them into the `demands` array shared with the other handlers, in an
 * existing demand or in a new one at the front. The counters for slow searches and item ids live
 * in the module, so answers depend on earlier requests.
 */
import { user } from '../hosts/shop'
import { picture } from '../pictures'
import { demandOf, demands } from './demands/samples'
import { type Handlers, insist, refuse } from './http'

interface Sample {
  alias?: string
  /** Tell the variants of a part apart: left and right, for instance. */
  words?: string[]
  best?: true
  pieces?: number
  /**
   * Gives a hit its `confirmPartId` and image flag, and makes `match` return a place on the
   * drawing.
   */
  onPictures?: true
  isTyre?: true
  /**
   * At most two, since `attributes` has two icons and picks them by index.
   */
  specs?: string[]
  /** What its repair needs besides. */
  must?: string[]
  /**
   * These follow the `must` parts in a repair answer, marked as a recommendation.
   */
  may?: string[]
  /** It is sold as a whole and in pieces. */
  components?: string[]
}

/**
 * The keys are the standard names to which `must`, `may` and `components` refer. `match` and
 * `relations` take the first key that the asked name ends with, so a key that is the ending of
 * another, such as 刹车片 beside 前刹车片, would have to come after it.
 */
const samples: Record<string, Sample> = {
  火花塞: { pieces: 4, best: true },
  前刹车片: { alias: '前刹车皮', must: ['刹车消音膏'], may: ['前刹车盘', '刹车油'] },
  后刹车片: { must: ['刹车消音膏'] },
  前刹车盘: { pieces: 2 },
  刹车消音膏: {},
  刹车油: {},
  机油滤清器: { alias: '机滤' },
  空气滤清器: {},
  空调滤清器: { specs: ['普通型', '活性炭型'] },
  轮胎: { isTyre: true },
  前减震器: { words: ['左', '右'], may: ['减震器顶胶'] },
  减震器顶胶: {},
  前大灯: { words: ['左', '右', '左（自适应转向）', '右（自适应转向）'] },
  雨刮器: { components: ['雨刮片', '雨刮臂'] },
  雨刮片: {},
  雨刮臂: {},
  前保险杠: { onPictures: true, best: true },
  水泵: {},
  ABS泵: {},
  蓄电池: {},
}

/**
 * Each is a key of `samples`, so a search for it finds at least that part.
 */
const hotWords = [
  '火花塞',
  '前刹车片',
  '机油滤清器',
  '空气滤清器',
  '空调滤清器',
  '轮胎',
  '前减震器',
  '前大灯',
  '雨刮器',
  '蓄电池',
  '水泵',
  '前保险杠',
  '前刹车盘',
  '刹车油',
  '后刹车片',
]

/**
 * Sums the character codes, so a name gets the same number in `search` and in `match`: `AB` gives
 * 65 + 66, hence `OE131`. Names with the same characters in another order share a number.
 */
const oeOf = (name: string) => `OE${[...name].reduce((sum, one) => sum + one.charCodeAt(0), 0)}`

const hitOf = (stdPartName: string, sample: Sample) => ({
  stdPartName,
  oe: oeOf(stdPartName),
  confirmPartId: sample.onPictures && 'C1',
  hasPartImage: !!sample.onPictures,
  epcPartsSearchItem: { stdPartNameId: 7, oe: oeOf(stdPartName) },
})

/**
 * A part with `words` gets one hit per variant, the word put before the name: 前减震器 gives 左前减震器 and
 * 右前减震器, with different OE numbers. `match` knows these longer names again by their ending.
 */
const groupOf = ([name, sample]: [string, Sample]) => ({
  aggPartName: name,
  aggAliasName: sample.alias,
  aggWords: sample.words
    ? sample.words.map((word) => ({ word, searchResult: hitOf(`${word}${name}`, sample) }))
    : [{ word: name, searchResult: hitOf(name, sample) }],
  bestResultFlag: !!sample.best,
  hasPartImage: !!sample.onPictures,
})

/** The service finds pumps one after the other. */
let pumpsFound = 0

/**
 * Case doesn't count, so `abs` finds ABS泵, and an empty keyword finds every sample.
 */
function search({ keywords }: { keywords: string }) {
  const found = Object.entries(samples).filter(([name, { alias = '' }]) =>
    [name, alias].some((text) => text.toLowerCase().includes(keywords.toLowerCase())),
  )
  // Of three searches ending in 泵 the first two are slow (1 % 3 and 2 % 3 aren't zero): they give
  // one result and ask the page to come back. The third gives the full list. Other searches stop
  // at the first condition and don't move the counter.
  const isSlow = keywords.endsWith('泵') && ++pumpsFound % 3
  return {
    aggSearchResults: (isSlow ? found.slice(0, 1) : found).map(groupOf),
    epcPartSearchEx: { epcChannelEnum: 'QXB', isNext: !!isSlow, nextSearchTime: 1500 },
  }
}

function match({ stdPartName: asked }: { stdPartName: string }) {
  // A variant is known by its ending, an alias only as a whole: 左前大灯 leads to 前大灯, 机滤 to 机油滤清器.
  const known = Object.keys(samples).find(
    (name) => asked.endsWith(name) || samples[name]!.alias === asked,
  )
  if (!known) return { matchId: 'M0', translationMethod: null }
  // Keeps the variant's word, which the bare key would lose, but replaces an alias by the standard
  // name.
  const stdPartName = asked.endsWith(known) ? asked : known
  const { pieces, isTyre, onPictures } = samples[known]!
  return {
    matchId: 'M1',
    vinExist: true,
    translationMethod: 'Auto',
    stdPartName,
    oe: oeOf(stdPartName),
    tireGroup: isTyre,
    partGroupId: 3,
    partGroupName: '常用配件',
    aidedTranslationInfo: {
      assemblyQuantity: pieces,
      fourSPrice: 268,
      explodedPicInfos:
        stdPartName === '前刹车盘' || onPictures
          ? [{ ...place(2), picUrl: drawing(0), itemName: stdPartName }]
          : [],
    },
  }
}

/** Where the parts are on the drawings. */
const spots = [
  { minX: 90, minY: 60, maxX: 130, maxY: 90 },
  { minX: 380, minY: 150, maxX: 420, maxY: 180 },
  { minX: 620, minY: 330, maxX: 660, maxY: 360 },
  { minX: 180, minY: 430, maxX: 220, maxY: 460 },
]

/**
 * Positions count from 1 while `spots` counts from 0, so position 2 takes the box that starts at
 * 380, 150. There are four boxes; a fifth position would yield a hotspot of undefined.
 */
const place = (position: number) => ({
  picNo: '63-010',
  orderNo: String(position),
  picHotspots: [spots[position - 1]],
})

/**
 * The thin lines start at the edges of the boxes in `spots`, so the two must change together. Only
 * the thick outline turns with `tilt`, which keeps the boxes right on both drawings. Encoding is
 * needed because a bare `#` of a colour would end the data URL.
 */
const drawing = (tilt: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="560"><path fill="#fff" d="M0 0h800v560H0z"/><g fill="none" stroke="#5b6675" stroke-width="4" transform="rotate(${tilt} 400 280)"><path d="M120 130c160-70 400-70 560 0l-30 70c-150-50-350-50-500 0z"/><path d="M170 250c140-40 320-40 460 0l-20 50c-130-30-290-30-420 0z"/><path d="M220 350h360v50H220z"/><circle cx="200" cy="480" r="26"/><circle cx="600" cy="480" r="26"/></g><g stroke="#9aa7b8" stroke-width="2"><path d="M130 90l30 50M400 180v70M640 360l-70 20M205 430v30"/></g></svg>`,
  )}`

/**
 * `fields` comes last to replace defaults, so `partCount` may be a string or a number.
 */
const partOn = (position: number, partName: string, oe: string, fields = {}) => ({
  ...place(position),
  oe,
  partCount: '1',
  partName,
  stdName: partName,
  remark: null,
  subGroupNumList: ['63-010'],
  ...fields,
})

/**
 * The `orderNo` of a group must equal the position given to its parts, or list and drawing
 * disagree. Number 2 holds two variants of one part, told apart by `oe` and remark; number 4 has a
 * `stdName` but an empty `partName`.
 */
const partsOnPicture = () => [
  { orderNo: '1', detailList: [partOn(1, '前保险杠', '63010-A1', { remark: '带雷达孔' })] },
  {
    orderNo: '2',
    detailList: [
      partOn(2, '前保险杠骨架', '63020-A1'),
      partOn(2, '前保险杠骨架', '63020-B1', { remark: '2021年10月以后', partCount: '2' }),
    ],
  },
  { orderNo: '3', detailList: [partOn(3, '前保险杠支架', '63030-A1', { partCount: 2 })] },
  { orderNo: '4', detailList: [partOn(4, '', '63040-A1', { stdName: '卡扣', partCount: 8 })] },
]

/**
 * A name that isn't a key of `samples`, such as a variant, gets a plain hit without picture.
 */
const related = (stdName: string, fields: object) => ({
  stdName,
  matchReq: {
    keywords: stdName,
    stdPartName: stdName,
    oe: 'OE of the main part',
    hasSearchResult: true,
    selectedSearchResult: hitOf(stdName, samples[stdName] ?? {}),
    epcPartSearchEx: { epcChannelEnum: 'QXB' },
    searchChoseType: 'search',
  },
  ...fields,
})

/**
 * Aliases aren't looked up here, so 前刹车皮 has no relations, while the standard name from `match`
 * does. For a repair 前刹车片 gives 刹车消音膏 first, then 前刹车盘 and 刹车油 as recommendations.
 */
function relations({ stdName, partRelation }: Record<string, string>) {
  const known = Object.keys(samples).find((name) => stdName!.endsWith(name))
  const { must = [], may = [], components } = samples[known ?? ''] ?? {}
  if (partRelation === 'REPAIR') {
    return [
      ...must.map((name) =>
        related(name, { partRelation, partRelationDetail: 'RELATED', remark: '拆装必换' }),
      ),
      ...may.map((name) =>
        related(name, { partRelation, partRelationDetail: 'RECOMMEND', remark: '建议一起更换' }),
      ),
    ]
  }
  // Whatever isn't a repair is answered as an assembly: the whole comes first, marked `MAIN` and
  // naming its components, then the components. A part without components gets an empty list.
  const ofAssembly = { partRelation, partRelationDetail: 'ASSEMBLYANDDIS' }
  return components
    ? [
        related(stdName!, {
          ...ofAssembly,
          partRelationLevel: 'MAIN',
          assemblyDetail: `含${components.join('、')}`,
        }),
        ...components.map((name) => related(name, ofAssembly)),
      ]
    : []
}

const tyreSizes = ['225/55R17', '225/50R18']

/**
 * Looks for the exact key, unlike `relations`, so a name with a variant's word before it has no
 * attributes.
 */
function attributes({ stdName }: { stdName: string }) {
  const { isTyre, specs } = samples[stdName] ?? {}
  if (isTyre) {
    return [
      {
        propertyName: '轮胎规格',
        propertyValues: tyreSizes.map((propertyValue) => ({ propertyValue })),
        customSpecName: 'TIRE_SPEC',
        customFlag: true,
        adaptSource: 'EPC',
      },
    ]
  }
  if (!specs) return []
  // Goes with `specs` by index: 普通型 gets the first icon, 活性炭型 the second.
  const icons = ['air-conditioning', 'leaves-one']
  const propertyValues = specs.map((propertyValue, index) => ({
    propertyValue,
    imageUrl: picture(icons[index]!),
  }))
  return [{ propertyName: '类型', propertyValues, adaptSource: 'EPC' }]
}

/**
 * Each value of a level carries the same `children` array, so three levels of four values stand
 * for 64 tyre sizes. The innermost values have no children.
 */
const column = (values: number[], children?: object[]) =>
  values.map((value) => ({ value: String(value), children }))

/**
 * The attribute arrives as JSON text of an array that must have at least one entry; the size is
 * read from the first.
 */
const sizeOf = (attr: string) => JSON.parse(attr)[0].propertyValue as string

/**
 * `itemOf` raises this for `id` and then reads it for `enquiryItemId`, so the two are equal and
 * their order matters. The start of 5000 keeps new ids away from those that `demands/parts` counts
 * up from 100.
 */
let lastItem = 5000

/** A demand's part from a chosen one. */
const itemOf = (part: Record<string, unknown>) => ({
  ...part,
  id: ++lastItem,
  enquiryItemId: lastItem,
  itemName: String(part['itemName']),
  normItemName: String(part['itemName']),
  itemAmount: Number(part['itemAmount']),
  partType: part['tireGroup'] ? 'TIRE' : undefined,
  specialParameterVos: part['specialParameters'],
  itemStatus: 'NotEnquiry',
  frontEndStatus: 'WaitQuote',
  rearEndStatus: 'NotEnquiry',
  partStatus: 'WaitEnquiry',
  items: [],
})

/**
 * The text goes into the SVG as it is, so it must not contain `<` or `&`.
 */
const tip = (text: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="160"><path fill="#fff" d="M0 0h750v160H0z"/><text x="375" y="90" font-family="sans-serif" font-size="26" fill="#646b78" text-anchor="middle">${text}</text></svg>`,
  )}`

const tips: Record<string, string> = {
  skill: tip('搜索技巧：输入配件的标准名称，如“前刹车片”'),
  errorExample: tip('请不要输入品牌和车型，如“北辰S5刹车片”'),
}

const names = '/prt-translation/translation/dravik'
const catalogue = '/prt-translation/translation/shop'
const building = '/prt-enquiry/dravik/enquiryAdd'

/** Finding parts for a demand, and the demand that comes of it. */
export const demandParts: Handlers = {
  [`POST ${names}/getHotSearchWords`]: () => hotWords.map((name) => ({ name })),
  [`POST ${names}/getSearchResultGray`]: () => true,
  [`POST ${names}/getTip`]: ({ body }) => ({ imgUrl: tips[body.type] }),
  [`POST ${names}/search`]: ({ body }) => search(body),
  [`POST ${names}/match`]: ({ body }) => match(body),
  [`POST ${catalogue}/aidedTranslationInfo`]: () => ({
    fourSPrice: 1280,
    partGroupId: 9,
    partGroupName: '车身',
  }),
  [`POST ${catalogue}/sparePartsAttribute`]: ({ body }) => attributes(body),
  [`POST ${catalogue}/sparePartsRelationship`]: ({ body }) => relations(body),
  [`POST ${catalogue}/sparePartsCustomSpecNode`]: () =>
    column([205, 215, 225, 235], column([45, 50, 55, 60], column([16, 17, 18, 19]))),
  // The `oeList` numbers are those of positions 1 and 2 in `partsOnPicture`; the second drawing is
  // the first one tilted by 8 degrees.
  [`POST ${catalogue}/sparePartsImageUrlList`]: () => [
    { imgUrl: drawing(0), oeList: ['63010-A1'] },
    { imgUrl: drawing(8), oeList: ['63020-A1'] },
  ],
  [`POST ${catalogue}/sparePartsImageDetail`]: partsOnPicture,

  // Each spec of a tyre but one may be asked for.
  'POST /enquiryPartsLimitCheckForTire': ({ body }) => ({
    checkReslt: sizeOf(body.attr) !== '225/50R18',
  }),
  'POST /tireAttrAdaptCarCheck': ({ body }) => ({
    checkReslt: sizeOf(body.attr).startsWith('225'),
  }),

  [`POST ${building}/preSearchCarInfoByVin`]: () => null,
  // Compares whole names, so 左前大灯 doesn't count as present when the demand has 右前大灯.
  [`POST ${building}/demandExistPart`]: ({ body }) => ({
    isExistPart: demandOf(body.enquiryNo)?.items.some(
      ({ normItemName }) => normItemName === body.partName,
    ),
  }),
  [`POST ${building}/maintinPartsSave`]: ({ body: { items, enquiryNo, ...car } }) => {
    const parts = items.map(itemOf)
    const open = demandOf(enquiryNo)
    // An unknown number is refused, whereas a missing one goes on to open a new demand.
    if (enquiryNo && !open) return refuse(30001, '需求单不存在')
    // There must be at least one part. Parts for an existing demand must be for the same `tid`,
    // compared without conversion; a new demand needs a `tid` or a `vinCode`.
    insist(parts.length && (open ? open['tid'] === car.tid : car.tid || car.vinCode), '需求有误')
    if (open) open.items.push(...parts)
    else {
      // The front is the place of the newest. Number and id are taken from the length before the
      // insertion: after the 25 samples the first new demand ends in 26. The fields below `car`
      // replace what the request sent under the same names.
      demands.unshift({
        ...car,
        enquiryNo: `XQ20270101${demands.length + 1}`,
        enquiryId: demands.length + 1,
        creatime: new Date().toLocaleString('sv'),
        technicianId: user.accountId,
        versionNumber: 3,
        demandStatus: 'NOT_QUOTED',
        // The backend's word for the kind of demand.
        demandType: undefined,
        priceHighEntrance: true,
        items: parts,
        orders: [],
      })
    }
    // Without an existing demand the new one has just been put first, so its number is read from
    // there.
    return { enquiryNo: open?.enquiryNo ?? demands[0]!.enquiryNo }
  },
}
