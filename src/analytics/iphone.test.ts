import { Klaviyo } from 'klaviyo-react-native-sdk'
import { Platform } from 'react-native'
import { Settings } from 'react-native-fbsdk-next'
import OneTrust from 'react-native-onetrust-cmp'

// The platform is read when a module loads, so they are loaded after this.
Platform.OS = 'ios' as typeof Platform.OS
const { klaviyo }: typeof import('./klaviyo') = require('./klaviyo')
const { allowTracking }: typeof import('./gate') = require('./gate')
const { configureAppTracking, initializeAppTracking }: typeof import('./tracking') = require('./tracking')

test('an iPhone asks about tracking once and reads the answer from then on', async () => {
  jest.mocked(OneTrust.getConsentStatusForCategory).mockResolvedValue(1)
  jest.mocked(OneTrust.getATTStatus).mockResolvedValueOnce('notDetermined').mockResolvedValue('authorized')
  expect(await initializeAppTracking(jest.fn())).toEqual([true, true])
  expect(OneTrust.showConsentUI).toHaveBeenCalledTimes(1)

  jest.mocked(OneTrust.getATTStatus).mockResolvedValue('denied')
  expect(await initializeAppTracking(jest.fn())).toEqual([true, false])
  expect(OneTrust.showConsentUI).toHaveBeenCalledTimes(1)
})

test('the social service hears of the consent before it starts', async () => {
  await configureAppTracking(false)
  expect(Settings.setAdvertiserTrackingEnabled).toHaveBeenCalledWith(false)
  const [told] = jest.mocked(Settings.setAdvertiserTrackingEnabled).mock.invocationCallOrder
  const [started] = jest.mocked(Settings.initializeSDK).mock.invocationCallOrder
  expect(told).toBeLessThan(started!)
})

test('the e-mail service forgets the shopper at sign-out, and a failure costs nothing', () => {
  jest.mocked(Klaviyo.setEmail).mockImplementationOnce(() => {
    throw new Error('not linked')
  })
  allowTracking(true)
  klaviyo.setUserWithEmail('ana@shop.test')
  klaviyo.setUserWithEmail('')
  klaviyo.registerDeviceToken('token')
  expect(Klaviyo.setEmail).toHaveBeenCalledWith('ana@shop.test')
  expect(Klaviyo.resetProfile).toHaveBeenCalledTimes(1)
  expect(Klaviyo.setPushToken).toHaveBeenCalledWith('token')
})
