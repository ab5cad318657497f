/*
 * Checks which addresses reach the system's opener and which are refused before that.
 */
import { Linking } from 'react-native'
import { addressOpener } from './addressOpener'

// The leading space and mixed case in the third address must not hide its scheme from the check.
test.each([
  { address: 'https://shop.test/a', opened: true },
  { address: 'mailto:help@shop.test', opened: true },
  { address: ' JavaScript:alert(1)', opened: false },
  { address: 'data:text/html,x', opened: false },
  { address: 'file:///etc/hosts', opened: false },
])('$address is opened: $opened', async ({ address, opened }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue()
  // A refusal rejects; it is swallowed here so that the call count decides.
  await addressOpener.open(address).catch(() => undefined)
  expect(openURL).toHaveBeenCalledTimes(opened ? 1 : 0)
  openURL.mockRestore()
})
