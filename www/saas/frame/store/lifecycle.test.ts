/*
 * Checks the store lifecycle with a real Pinia and a router that keeps its history in memory: when
 * the actions of a store run, and what a reset puts back. Stores and pages push words onto one
 * shared array, so the tests compare the order of events and not only their number. The last tests
 * do the same for the mailbox, whose messages a reset has to drop.
 */
import { ref } from 'vue'
import { beforeEach, expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, defineStore } from 'pinia'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { eventName } from '../eventNames'
import { lifecycle, resetStores } from './lifecycle'
import { $share } from './mailbox'

const happened: string[] = []
/**
 * A timer fires after the waiting microtasks, and the plugin runs `setup` and `routine` in one of
 * those.
 */
const timerTurn = () => new Promise((resolve) => setTimeout(resolve))

const useWatched = defineStore('watched', {
  state: () => ({ rows: [] as string[] }),
  actions: {
    setup: () => void happened.push('setup'),
    routine: () => void happened.push('routine'),
    routeChange: ({ to }: { to: { path: string } }) => void happened.push(`to ${to.path}`),
  },
})

/**
 * It has no `state` option, so its `$reset` is the one that the lifecycle plugin makes.
 */
const usePlain = defineStore('plain', () => ({ filter: ref({ names: ['first'] }) }))

const page = (name: string) => ({
  setup: () => void happened.push(`create ${name}`),
  render: () => null,
})

let router: ReturnType<typeof createRouter>

beforeEach(async () => {
  router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/', component: page('home') },
      { path: '/goods', component: page('goods') },
    ],
  })
  // A new `lifecycle` also begins a new set of living stores, so `resetStores` reaches none from
  // an earlier test.
  mount(RouterView, { global: { plugins: [createPinia().use(lifecycle(router)), router] } })
  await router.isReady()
  // The first navigation has created the home page by now, which would stand before the events of
  // the test.
  happened.length = 0
})

test('a store is set up once, and its routine runs again after every reset', async () => {
  useWatched().rows.push('old shop')
  await timerTurn()
  resetStores()
  // The second `routine` is there without another timer turn, because the reset calls the action
  // before it awaits anything.
  expect(happened).toEqual(['setup', 'routine', 'routine'])
  expect(useWatched().rows).toEqual([])
})

test('a store hears of a navigation before the entered page is created', async () => {
  useWatched()
  await router.push('/goods')
  // The last two are enough: `setup` and `routine` of the new store come before them.
  expect(happened.slice(-2)).toEqual(['to /goods', 'create goods'])
})

const picked = eventName<string>('picked')

test('a reset reaches stores without a state function, and leaves no message in the mailbox', () => {
  const plain = usePlain()
  // The second round matters: had the first reset handed out the kept initial state itself and no
  // copy, pushing 'third' would change it and the next reset would bring 'third' back.
  for (const name of ['second', 'third']) {
    plain.filter.names.push(name)
    $share.emit(picked, name)
    resetStores()
    expect([plain.filter.names, $share.read(picked)]).toEqual([['first'], undefined])
  }
})

test('a message is read once, and an empty one is none', () => {
  $share.emit(picked, 'oil')
  expect($share.read(picked, false)).toMatchObject({ payload: 'oil' })
  expect($share.read(picked)?.payload).toBe('oil')
  expect($share.read(picked)).toBeUndefined()
  $share.emit(picked, '')
  expect($share.read(picked)).toBeUndefined()
})
