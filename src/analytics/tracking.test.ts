import { MobileCore } from '@adobe/react-native-aepcore'
import { captureException } from '@sentry/react-native'
import { Settings } from 'react-native-fbsdk-next'
import OneTrust from 'react-native-onetrust-cmp'
import { Config } from '@/config'
import { renewReadings } from '@/utils/results'
import { Analytics } from './Analytics'
import { isTrackingAllowed } from './gate'
import { configureAppTracking, initializeAppTracking } from './tracking'

beforeEach(() => jest.clearAllMocks())

const configuration = JSON.stringify({
  culture: { DomainData: { Groups: [{ OptanonGroupId: 'C0001' }, { OptanonGroupId: 'C0004' }] } },
})

test.each([
  { answer: { responseString: configuration }, status: 1, consent: true, broadcast: ['C0001', 'C0004'] },
  { answer: {}, status: 0, consent: false, broadcast: [] },
  { answer: {}, status: -1, consent: false, broadcast: [] },
])('the status $status of targeting means $consent', async ({ answer, status, consent, broadcast }) => {
  jest.mocked(OneTrust.startSDK).mockResolvedValueOnce(answer)
  jest.mocked(OneTrust.getConsentStatusForCategory).mockResolvedValueOnce(status)
  const heard: boolean[] = []
  expect(await initializeAppTracking((granted) => heard.push(granted))).toEqual([consent, true])
  expect(OneTrust.setBroadcastAllowedValues).toHaveBeenCalledWith(broadcast)

  const [[category, tell]] = jest.mocked(OneTrust.listenForConsentChanges).mock.calls as [[string, any]]
  expect(category).toBe('C0004')
  tell('C0001', 1)
  tell('C0004', 0)
  tell('C0004', 1)
  expect(heard).toEqual([false, true])
})

test.each([
  ['fails', async () => Promise.reject(new Error('offline')), '[startOneTrust]: offline'],
  ['sends nonsense', async () => ({ responseString: '{}' }), '[startOneTrust]'],
  ['never answers', () => new Promise<never>(() => undefined), 'No answer within 15000 ms'],
])('without an answer the shopper is not tracked: the consent service %s', async (_, answer, message) => {
  jest.useFakeTimers()
  jest.mocked(OneTrust.startSDK).mockImplementationOnce(answer)
  const onChange = jest.fn()
  const result = initializeAppTracking(onChange)
  await jest.advanceTimersByTimeAsync(15_000)
  expect(await result).toEqual([undefined, true])
  jest.useRealTimers()
  expect(captureException).toHaveBeenCalledTimes(1)
  expect(jest.mocked(captureException).mock.calls[0]![0]).toMatchObject({
    message: expect.stringContaining(message),
  })

  jest.mocked(OneTrust.getConsentStatusForCategory).mockResolvedValueOnce(1)
  await renewReadings()
  expect(onChange.mock.calls).toEqual([[true]])
  const [[, tell]] = jest.mocked(OneTrust.listenForConsentChanges).mock.calls as [[string, any]]
  tell('C0004', 0)
  expect(onChange).toHaveBeenLastCalledWith(false)
})

test('a build without keys for the social network leaves its SDK alone, which would end the app', async () => {
  const key = jest.replaceProperty(Config.facebook, 'appId', '')
  await configureAppTracking(true)
  key.restore()
  expect(isTrackingAllowed()).toBe(true)
  for (const call of Object.values(Settings)) expect(call).not.toHaveBeenCalled()
})

test('withdrawn consent counts at once, even when the social service fails', async () => {
  await configureAppTracking(true)
  Analytics.setCustomerId('gid://shopify/Customer/7002')
  expect(isTrackingAllowed()).toBe(true)

  jest.mocked(Settings.initializeSDK).mockImplementationOnce(() => {
    throw new Error('not linked')
  })
  const withdrawal = configureAppTracking(false)
  expect(isTrackingAllowed()).toBe(false)
  Analytics.trackScreenView('home')
  expect(MobileCore.trackState).toHaveBeenCalledWith('home', { pageName: 'home' })
  await expect(withdrawal).rejects.toThrow('not linked')
  expect(Settings.setAdvertiserTrackingEnabled).not.toHaveBeenCalled()
})
