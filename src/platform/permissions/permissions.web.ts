import { push } from '../push'
import { recordCall } from '../recorder'
import type { PermissionName, PermissionStatus, Permissions } from './types'

const kStatus = { granted: 'granted', denied: 'blocked', prompt: 'denied' } as const

/** Some browsers go on saying that they will ask, although the page has been given the camera. */
let isCameraGiven = false

async function cameraStatus(): Promise<PermissionStatus> {
  if (isCameraGiven) return 'granted'
  if (!navigator.mediaDevices) return 'unavailable'
  const { state } = await navigator.permissions.query({ name: 'camera' })
  return kStatus[state]
}

async function askForCamera(): Promise<PermissionStatus> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    for (const track of stream.getTracks()) track.stop()
    isCameraGiven = true
    return 'granted'
  } catch (error) {
    // A refusal is an answer; anything else means that there is no camera to use.
    return (error as Error).name === 'NotAllowedError' ? cameraStatus() : 'unavailable'
  }
}

async function notificationStatus(): Promise<PermissionStatus> {
  const { allowed, refused } = await push.getStatus()
  if (allowed) return 'granted'
  return refused ? 'blocked' : 'denied'
}

async function askForNotifications() {
  await push.requestPermission()
  return notificationStatus()
}

// Choosing a file needs no permission, and no browser asks about tracking.
const given = async (): Promise<PermissionStatus> => 'granted'

type Reader = () => Promise<PermissionStatus>
const kReaders: Record<PermissionName, { check: Reader; request: Reader }> = {
  camera: { check: cameraStatus, request: askForCamera },
  notifications: { check: notificationStatus, request: askForNotifications },
  photoLibrary: { check: given, request: given },
  appTracking: { check: given, request: given },
}

export const permissions: Permissions = {
  check: (permission) => kReaders[permission].check(),
  request: (permission) => kReaders[permission].request(),
  async openSettings() {
    await recordCall('device', 'openAddress', 'app-settings:')
  },
}
