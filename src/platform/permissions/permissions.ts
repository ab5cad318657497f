import { Camera } from 'expo-camera'
import {
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'
import { Linking } from 'react-native'
import OneTrust, { OTDevicePermission } from 'react-native-onetrust-cmp'
import { push } from '../push'
import type { PermissionName, PermissionStatus, Permissions } from './types'

type Answer = Pick<MediaLibraryPermissionResponse, 'granted' | 'canAskAgain' | 'accessPrivileges'>

function statusOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus {
  if (accessPrivileges === 'limited') return 'limited'
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

async function notificationStatus(): Promise<PermissionStatus> {
  const { allowed, refused } = await push.getStatus()
  if (allowed) return 'granted'
  return refused ? 'blocked' : 'denied'
}

const kTrackingStatus = {
  authorized: 'granted',
  notDetermined: 'denied',
  denied: 'blocked',
  restricted: 'unavailable',
  'n/a': 'unavailable',
} as const
const trackingStatus = async (): Promise<PermissionStatus> => kTrackingStatus[await OneTrust.getATTStatus()]

const kChecks: Record<PermissionName, () => Promise<PermissionStatus>> = {
  camera: async () => statusOf(await Camera.getCameraPermissionsAsync()),
  photoLibrary: async () => statusOf(await getMediaLibraryPermissionsAsync()),
  notifications: notificationStatus,
  appTracking: trackingStatus,
}

const kRequests: Record<PermissionName, () => Promise<PermissionStatus>> = {
  camera: async () => statusOf(await Camera.requestCameraPermissionsAsync()),
  photoLibrary: async () => statusOf(await requestMediaLibraryPermissionsAsync()),
  async notifications() {
    await push.requestPermission()
    return notificationStatus()
  },
  async appTracking() {
    await OneTrust.showConsentUI(OTDevicePermission.IDFA)
    return trackingStatus()
  },
}

export const permissions: Permissions = {
  check: (permission) => kChecks[permission](),
  request: (permission) => kRequests[permission](),
  openSettings: () => Linking.openSettings(),
}
