import { beforeEach, expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import { installFakeUni } from '../../test/fakeUni'
import { useHistory } from './useHistory'

beforeEach(() => void installFakeUni())

it.each([
  ['keeps its place', {}, ['PC', 'ABS', 'PP']],
  ['comes to the front', { repeatsFirst: true }, ['ABS', 'PC', 'PP']],
])('a word that is searched again %s', (_, options, words) => {
  const history = useHistory('words', 10, options)
  for (const word of ['PP', 'ABS', 'PC', 'ABS', '']) history.add(word)
  expect(history.words).toEqual(words)
})

it('drops the oldest words, and numbers those that other pages read by number', () => {
  const history = useHistory('gjz', 3, { numbered: true })
  for (const word of ['PP', 'ABS', 'PC', 'PA66']) history.add(word)
  expect(history.words).toEqual(['PA66', 'PC', 'ABS'])
  expect(uni.getStorageSync('gjz')[0]).toEqual({ id: 2, name: 'PA66' })
  history.clear()
  expect([history.words, uni.getStorageSync('gjz')]).toEqual([[], ''])
})

it('keeps the words of each key apart', async () => {
  const key = ref('yl')
  const history = useHistory(() => key.value, 10)
  history.add('PP')
  key.value = 'zs'
  await nextTick()
  expect(history.words).toEqual([])
  history.add('再生PE')
  key.value = 'yl'
  await nextTick()
  expect(history.words).toEqual(['PP'])
})

it('shows a visitor\'s words to who logs in, and a member\'s to nobody else', () => {
  useHistory('words', 10).add('PP')
  uni.setStorageSync('uid', '7')
  const own = useHistory('words', 10)
  own.add('ABS')
  expect(own.words).toEqual(['ABS', 'PP'])
  uni.setStorageSync('uid', '8')
  const next = useHistory('words', 10)
  expect(next.words).toEqual([])
  next.add('PC')
  expect(next.words).toEqual(['PC'])
})
