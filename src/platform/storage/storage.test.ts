import { protectedStorage } from './storage'

type MockOptions = { keychainService: string }
const mockUsual: MockOptions = { keychainService: 'key_v1' }
const mockEntries = new Map<string, string>()
/** Whether the system refuses to use a key */
let mockIsLost = (_key: string) => false

// As on Android: an entry lies under the key that it was written with. Only removing it needs none.
jest.mock('expo-secure-store', () => {
  const use = (key: string) => {
    if (mockIsLost(key)) throw new Error('Invalid key blob')
  }
  return {
    async getItemAsync(name: string, { keychainService: key }: MockOptions = mockUsual) {
      const text = mockEntries.get(key + name)
      if (text !== undefined) use(key)
      return text ?? null
    },
    async setItemAsync(name: string, text: string, { keychainService: key }: MockOptions = mockUsual) {
      use(key)
      mockEntries.set(key + name, text)
    },
    async deleteItemAsync(name: string, { keychainService: key }: MockOptions = mockUsual) {
      mockEntries.delete(key + name)
    },
  }
})

test('an entry that could not be read once is read again', async () => {
  await protectedStorage.set('cart', 'old')
  mockIsLost = jest.fn().mockReturnValueOnce(true)
  expect(await protectedStorage.get('cart')).toBe('old')
})

test('a phone that has lost its key goes on with another one', async () => {
  await protectedStorage.set('cart', 'old')
  mockIsLost = (key) => key === 'key_v1'
  expect(await protectedStorage.get('cart')).toBeNull()
  await protectedStorage.set('cart', 'new')
  expect(await protectedStorage.get('cart')).toBe('new')
  await protectedStorage.remove('cart')
  expect(await protectedStorage.get('cart')).toBeNull()
})
