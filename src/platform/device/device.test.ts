import * as SecureStore from 'expo-secure-store'
import { device } from './device'

test('a device that could not be told apart from others is asked again, and then stays the same', async () => {
  const locked = new Error('locked')
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(locked).mockRejectedValueOnce(locked)
  await expect(device.uniqueId()).rejects.toThrow('locked')
  const id = await device.uniqueId()
  expect(id).toHaveLength(36)
  expect(await device.uniqueId()).toBe(id)
})
