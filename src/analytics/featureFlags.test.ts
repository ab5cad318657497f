import { ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk'
import { captureException } from '@sentry/react-native'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { ErrorType } from '@/types'
import { FeatureFlagKey, LaunchDarklyError, useFeatureFlag, useLaunchDarkly } from './featureFlags'

jest.mock('expo-application', () => ({ getAndroidId: () => 'phone-1' }))

const sdk = jest.mocked(jest.mocked(ReactNativeLDClient).mock.results[0]!.value as ReactNativeLDClient)
const device = { kind: 'device', key: 'phone-1' }

test('flags are asked for the device, and for the customer while there is one', async () => {
  const { result, rerender, unmount } = await renderHook(useLaunchDarkly, {
    initialProps: undefined as { customerId: string } | undefined,
  })
  await waitFor(() => expect(result.current.initialized).toBe(true))
  await rerender({ customerId: 'gid://shopify/Customer/7002' })
  await rerender(undefined)
  await waitFor(() => expect(sdk.flush).toHaveBeenCalledTimes(3))
  expect(sdk.identify.mock.calls.flat()).toEqual([
    device,
    { kind: 'multi', user: { kind: 'user', key: '7002' }, device },
    device,
  ])
  await unmount()
  expect(sdk.close).toHaveBeenCalled()
})

test('a service that cannot be reached is reported and holds up nothing', async () => {
  jest
    .mocked(ReactNativeLDClient)
    .mockImplementationOnce(
      () =>
        ({ on: jest.fn(), close: jest.fn(), identify: () => Promise.reject(new Error('offline')) }) as any,
    )
  const { result } = await renderHook(useLaunchDarkly, { initialProps: undefined })
  await waitFor(() => expect(result.current.initialized).toBe(true))
  expect(captureException).toHaveBeenCalledTimes(1)
  expect(jest.mocked(captureException).mock.calls[0]![0]).toMatchObject({
    name: 'LaunchDarklyError',
    message: '[identify]: offline',
  })
})

test('a screen follows its flag and starts with the default', async () => {
  const { client } = (await renderHook(useLaunchDarkly, { initialProps: undefined })).result.current
  await act(() => client.identify({ kind: 'device', key: '1' }))
  const present = jest.mocked(
    jest.mocked(ReactNativeLDClient).mock.results.at(-1)!.value as ReactNativeLDClient,
  )
  const { result } = await renderHook(() => useFeatureFlag(FeatureFlagKey.ENABLE_ASSISTANT, true))
  expect(result.current).toBe(true)

  present.boolVariation.mockReturnValue(false)
  const [, onChange] = present.on.mock.calls.find(([event]) => event === 'change')!
  await act(() => onChange())
  expect(result.current).toBe(false)
})

test.each([
  ['LaunchDarkly: SDK already initialized', ErrorType.IGNORED],
  ['offline', ErrorType.HANDLED],
])('the failure "%s" is %s', (message, type) => {
  expect(new LaunchDarklyError('identify', new Error(message)).type).toBe(type)
})
