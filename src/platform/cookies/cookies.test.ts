import { Networking } from 'react-native'
import { cookies } from './cookies'

test('neither cookies nor what pages have stored are left for the next shopper', async () => {
  const clearCookies = jest.spyOn(Networking, 'clearCookies').mockImplementation((answer) => answer(true))
  await cookies.clear()
  expect(clearCookies).toHaveBeenCalledTimes(1)
  expect(globalThis.expo.modules.WebStorage?.clear).toHaveBeenCalledTimes(1)
})
