/*
 * Plays the car model picker from outside, through `chooseCar` and `closeCarSelect`, against a
 * catalogue that the test server answers from a plain object. A test changes an entry of
 * `catalogue` to make a level empty, slow or failing, then taps buttons by their text. The promise
 * from `chooseCar` tells the result: the merged picks, or undefined when the picker was closed.
 */
import { afterEach, beforeEach, expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { chooseCar, closeCarSelect, setCarPicker } from '@saas/frame/host/carPicker'

setCarPicker(() => import('./carModelPicker'))

const brands = [
  { Brand: 'A - 安驰', LogoUrl: 'a.png' },
  { Brand: 'B - 北辰', LogoUrl: 'b.png' },
]
/**
 * Each key is a segment of the request path, by which the server below finds the answer.
 */
const answers: Record<string, unknown> = {
  brandList: { allBrandList: brands, hotBrandList: brands.slice(1) },
  barndname: [{ CarName: 'S5', ProductID: 'VE-S5' }],
  outputVolume: [{ PaiLiang: '1.5T' }, { PaiLiang: '2.0T' }],
  year: [{ Nian: '2021' }],
  tid: [{ SalesName: '豪华型', Tid: '9' }],
}
let catalogue: typeof answers

beforeEach(() => {
  // A fresh copy for each test, so that replacing an entry leaves `answers` as it was for the next
  // one.
  catalogue = { ...answers }
  server.sent = []
  server.answer = async (url) => {
    // Awaited because an entry may be a promise, which holds the response back until the test
    // resolves it.
    const data = await catalogue[Object.keys(answers).find((name) => url.includes(`/${name}/`))!]
    return data === 'fails' ? { status: 500 } : { body: { code: 10000, data } }
  }
})
afterEach(() => closeCarSelect())

const buttons = () => [...document.querySelectorAll<HTMLElement>('.car-model-levels button')]
/**
 * Takes the first exact match, which matters for 北辰: it is listed among all brands and among the
 * hot ones.
 */
const button = (text: string) => buttons().find((one) => one.textContent!.trim() === text)

async function tap(...texts: string[]) {
  for (const text of texts) {
    await expect.poll(() => button(text)).toBeTruthy()
    button(text)!.click()
    await flushPromises()
  }
}

const queries = () => server.sent.map(({ params }) => ({ ...params }))

test('five choices make a car model; an earlier one can be chosen anew', async () => {
  const choice = chooseCar()
  // With the years on offer, the next S5 goes back to the series and the one after picks it again.
  // That drops 2.0T, so 1.5T can take its place.
  await tap('北辰', 'S5', '2.0T', 'S5', 'S5', '1.5T', '2021', '豪华型')
  await expect(choice).resolves.toEqual({
    Brand: 'B - 北辰',
    LogoUrl: 'b.png',
    logoUrl: 'b.png',
    index: 'B',
    CarName: 'S5',
    ProductID: 'VE-S5',
    PaiLiang: '1.5T',
    Nian: '2021',
    SalesName: '豪华型',
    Tid: '9',
    name: '豪华型',
  })
  expect(queries().at(1)).toEqual({ brandName: 'B - 北辰' })
  expect(queries().at(-1)).toEqual({ vehicleId: 'VE-S5', outputVolume: '1.5T', year: '2021' })
})

test('a car that is known no further is chosen as far as it is known', async () => {
  // An empty list ends the choice early, with the three picks made so far.
  catalogue.year = []
  const choice = chooseCar()
  await tap('北辰', 'S5', '1.5T')
  const model = await choice
  expect(model).toMatchObject({ CarName: 'S5', PaiLiang: '1.5T' })
  expect(model).not.toHaveProperty('Nian')
})

test('left while a level loads, the picker chooses nothing, whatever comes later', async () => {
  let arrive = (_series: unknown[]) => {}
  catalogue.barndname = new Promise((resolve) => {
    arrive = resolve
  })
  const left = chooseCar()
  await tap('北辰')
  closeCarSelect()
  await expect(left).resolves.toBeUndefined()

  catalogue.barndname = answers.barndname
  const next = chooseCar()
  await expect.poll(() => button('安驰')).toBeTruthy()
  // The late answer belongs to the picker that was closed. Being empty it would end a choice at
  // the brand, so the full result below shows that it didn't touch the new one.
  arrive([])
  await tap('安驰', 'S5', '1.5T', '2021', '豪华型')
  await expect(next).resolves.toMatchObject({ Brand: 'A - 安驰', Tid: '9' })
})

test('lists that cannot be loaded are asked for again from the picker', async () => {
  catalogue.brandList = 'fails'
  const choice = chooseCar()
  await expect.poll(() => button('重新加载')).toBeTruthy()
  catalogue.brandList = answers.brandList
  await tap('重新加载', '北辰')
  closeCarSelect()
  await expect(choice).resolves.toBeUndefined()
})

test('a page can have the picker drawn inside it', async () => {
  const container = document.body.appendChild(document.createElement('section'))
  void chooseCar({ getContainer: () => container })
  await expect.poll(() => container.textContent).toContain('北辰')
  closeCarSelect()
  // The container belongs to the page and stays; only what the picker drew in it goes.
  await expect.poll(() => container.textContent).toBe('')
})
