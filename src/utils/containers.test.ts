import AsyncStorage from '@react-native-async-storage/async-storage'
import { captureException } from '@sentry/react-native'
import { ContainerKeys, deleteStorageItem, getStorageItem, setStorageItem } from './containers'
import {
  addToSearchHistory,
  getSearchHistory,
  removeFromSearchHistory,
  type SearchHistoryEntry,
  setSearchHistory,
} from './searchHistory'

const kHint = 'sandbox/findSimilarHint/1'

beforeEach(async () => {
  await AsyncStorage.clear()
  jest.clearAllMocks()
})

test('a value lies in the store under its environment and version, until it is taken out', async () => {
  expect(await setStorageItem(ContainerKeys.HasSeenFindSimilarHint, true)).toBe(true)
  expect(await AsyncStorage.getItem(kHint)).toBe('{"__sc":true,"value":true}')
  expect(await getStorageItem(ContainerKeys.HasSeenFindSimilarHint)).toBe(true)
  expect(await setStorageItem(ContainerKeys.HasSeenFindSimilarHint)).toBe(true)
  expect(await AsyncStorage.getAllKeys()).toEqual([])
})

test.each([
  ['true', 0],
  ['null', 0],
  ['{"__sc":', 1],
])('the entry %s of somebody else reads as nothing', async (entry, reports) => {
  await AsyncStorage.setItem(kHint, entry)
  expect(await getStorageItem(ContainerKeys.HasSeenFindSimilarHint)).toBeUndefined()
  expect(captureException).toHaveBeenCalledTimes(reports)
})

test('a failed write is reported, without what should have been written', async () => {
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('disk full'))
  expect(await setStorageItem(ContainerKeys.AlertDealsEmail, 'ana@shop.test')).toBe(false)
  const [[error, { extra }]] = jest.mocked(captureException).mock.calls as [[Error, { extra: object }]]
  expect(error.message).toBe('[setStorageItem]: disk full')
  expect(extra).toEqual({ key: 'alertDealsEmail', typeOfValue: 'string' })
})

test('only versions that have been can be deleted', async () => {
  await AsyncStorage.setItem('sandbox/nostoCustomerId/1', 'old')
  await deleteStorageItem(ContainerKeys.NostoCustomerId, 1)
  expect(await AsyncStorage.getAllKeys()).toEqual([])
  await expect(deleteStorageItem(ContainerKeys.NostoCustomerId, 3)).rejects.toThrow(
    "Container version for 'nostoCustomerId' must be in range '1 ... 2'.",
  )
})

const titles = async () => (await getSearchHistory()).map(({ title }) => title)

test('the newest five searches are remembered, also when they come at once', async () => {
  await Promise.all(['a', 'b', 'c', 'd', 'e', 'f', ''].map((title) => addToSearchHistory({ title })))
  expect(await titles()).toEqual(['f', 'e', 'd', 'c', 'b'])
  await addToSearchHistory({ title: 'c' })
  expect(await titles()).toEqual(['c', 'f', 'e', 'd', 'b'])
  await removeFromSearchHistory({ title: 'e' })
  expect(await titles()).toEqual(['c', 'f', 'd', 'b'])
})

const color = (value: string): SearchHistoryEntry => ({ title: 'Color', swatch: { value } })
const photo = (base64Image: string): SearchHistoryEntry => ({ title: 'Photo', image: { base64Image } })

test.each([
  { stored: color('red'), entry: color('red'), count: 1 },
  { stored: color('red'), entry: color('blue'), count: 2 },
  { stored: { title: 'Color' }, entry: color('blue'), count: 1 },
  { stored: photo('AA'), entry: photo('AB'), count: 2 },
])('$stored and then $entry make $count', async ({ stored, entry, count }) => {
  await setSearchHistory([stored])
  expect(await addToSearchHistory(entry)).toHaveLength(count)
})
