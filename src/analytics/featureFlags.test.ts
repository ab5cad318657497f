import { ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk'
import { captureException } from '@sentry/react-native'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createFlagClient } from '@/platform/flags'
import { ErrorType } from '@/types'
import { FeatureFlagKey, LaunchDarklyError, useFeatureFlag, useLaunchDarkly } from './featureFlags'
import { allowTracking } from './gate'

const sdk = jest.mocked(jest.mocked(ReactNativeLDClient).mock.results[0]!.value as ReactNativeLDClient)
const device = { kind: 'device', key: expect.stringMatching(/^[\w-]{36}$/) }

test('flags are asked for the device, and for the customer while there is one', async () => {
  allowTracking(true)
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
  // One number for as long as the app is installed
  expect(new Set(JSON.stringify(sdk.identify.mock.calls).match(/[\w-]{36}/g)).size).toBe(1)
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

test('the first screen waits a second for a silent service, and then takes the defaults', async () => {
  jest.useFakeTimers()
  jest
    .mocked(ReactNativeLDClient)
    .mockImplementationOnce(
      () => ({ on: jest.fn(), close: jest.fn(), identify: () => new Promise(() => undefined) }) as any,
    )
  const { result } = await renderHook(useLaunchDarkly, { initialProps: undefined })
  await act(() => jest.advanceTimersByTimeAsync(900))
  expect(result.current.initialized).toBe(false)
  await act(() => jest.advanceTimersByTimeAsync(100))
  expect(result.current.initialized).toBe(true)
  jest.useRealTimers()
})

test('a build without a key has no client, and all defaults', async () => {
  jest.mocked(ReactNativeLDClient).mockClear()
  const client = createFlagClient({ mobileKey: '', version: '1' })
  await client.identify({ kind: 'device', key: '1' })
  expect(client.isOn(FeatureFlagKey.ENABLE_ASSISTANT, true)).toBe(true)
  await client.close()
  expect(ReactNativeLDClient).not.toHaveBeenCalled()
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
