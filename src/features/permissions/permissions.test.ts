import { captureException } from '@sentry/react-native'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import Airship from '@ua/react-native-airship'
import { Camera } from 'expo-camera'
import { Alert, AppState, Linking } from 'react-native'
import { useCameraPermission, useNotificationPermission } from './permissionHooks'

jest.mock('expo-camera', () => ({
  Camera: { getCameraPermissionsAsync: jest.fn(), requestCameraPermissionsAsync: jest.fn() },
}))

const answer = (granted: boolean, canAskAgain: boolean) => ({ granted, canAskAgain }) as any
const toldBySystem = (...given: [granted: boolean, canAskAgain: boolean]) =>
  jest.mocked(Camera.getCameraPermissionsAsync).mockResolvedValue(answer(...given))

const alert = jest.spyOn(Alert, 'alert').mockImplementation()
const press = (text: string) =>
  alert.mock.calls.at(-1)![2]!.find((button) => button.text === text)!.onPress!()

beforeEach(() => jest.clearAllMocks())

async function showCamera() {
  const hook = await renderHook(useCameraPermission)
  await waitFor(() => expect(hook.result.current[0]).not.toBe('loading'))
  return hook
}

test('the system asks when the permission was not given yet', async () => {
  toldBySystem(false, true)
  const { result } = await showCamera()
  expect(result.current[0]).toBe('denied')

  let answered = (_: ReturnType<typeof answer>) => {}
  jest.mocked(Camera.requestCameraPermissionsAsync).mockReturnValueOnce(
    new Promise((resolve) => {
      answered = resolve
    }),
  )
  const [, request] = result.current
  let asked: Promise<unknown[]> | undefined
  await act(async () => {
    asked = Promise.all([request(), request()])
  })
  expect(result.current[0]).toBe('loading')
  await act(async () => answered(answer(true, true)))
  expect(await asked).toEqual(['granted', 'granted'])
  expect(Camera.requestCameraPermissionsAsync).toHaveBeenCalledTimes(1)
  expect(result.current[0]).toBe('granted')
})

test('after a refusal the shopper is shown the way to the settings', async () => {
  const active = jest.spyOn(AppState, 'addEventListener')
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue()
  toldBySystem(false, false)
  const { result } = await showCamera()
  expect(result.current[0]).toBe('blocked')

  for (const button of ['Cancel', 'Settings']) {
    let asked: Promise<unknown> | undefined
    await act(async () => {
      asked = result.current[1]()
    })
    expect(alert.mock.calls.at(-1)!.slice(0, 2)).toEqual([
      'Corvane',
      'You need to allow camera access for this app in Settings.',
    ])
    await act(async () => press(button))
    expect(await asked).toBe('blocked')
  }
  expect(openSettings).toHaveBeenCalledTimes(1)

  toldBySystem(true, true)
  await act(async () => {
    for (const [, onChange] of active.mock.calls) onChange('active')
  })
  expect(result.current[0]).toBe('granted')
})

test('a permission that cannot be read counts as blocked', async () => {
  jest.mocked(Camera.getCameraPermissionsAsync).mockRejectedValue(new Error('no camera module'))
  const { result } = await showCamera()
  expect(result.current[0]).toBe('blocked')
  expect(jest.mocked(captureException).mock.calls.map(([error]) => (error as Error).message)).toEqual([
    '[checkPermissions]: no camera module',
  ])
})

test.each([
  { areNotificationsAllowed: true, notificationPermissionStatus: 'granted', status: 'granted' },
  { areNotificationsAllowed: false, notificationPermissionStatus: 'not_determined', status: 'denied' },
  { areNotificationsAllowed: false, notificationPermissionStatus: 'denied', status: 'blocked' },
])('notifications are $status when the push service says $notificationPermissionStatus', async (given) => {
  jest.mocked(Airship.push.getNotificationStatus).mockResolvedValueOnce(given as any)
  const { result } = await renderHook(useNotificationPermission)
  await waitFor(() => expect(result.current[0]).toBe(given.status))
})
