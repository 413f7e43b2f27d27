import { expect, test } from '@rstest/core'
import { Bus } from './bus'

test('a taker gets the first of its events once, and none emitted before', async () => {
  Bus.emit('CHANGE_STORE', 'too early')
  const taken = Bus.take(['UNAUTHORIZED', 'CHANGE_STORE'])
  Bus.emit('CHANGE_STORE', 'first')
  Bus.emit('UNAUTHORIZED', 'second')
  await expect(taken).resolves.toEqual(['CHANGE_STORE', 'first'])
})

test('off removes one handler, or all of a name', () => {
  const heard: string[] = []
  const one = () => heard.push('one')
  const two = () => heard.push('two')
  Bus.on('zlappshow', one)
  Bus.on('zlappshow', two)
  Bus.off('zlappshow', one)
  Bus.emit('zlappshow')
  Bus.off('zlappshow')
  Bus.emit('zlappshow')
  expect(heard).toEqual(['two'])
})
