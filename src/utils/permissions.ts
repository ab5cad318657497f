import { type PermissionName, type PermissionStatus, permissions } from '@/platform/permissions'
import { KvoError } from '@/types'
import { reportError } from './errors'
import { isIOS } from './platform'

export const RESULTS = Object.freeze({
  UNAVAILABLE: 'unavailable',
  /** Not given yet: the system will ask. */
  DENIED: 'denied',
  LIMITED: 'limited',
  GRANTED: 'granted',
  /** Refused: only the system's settings can change it. */
  BLOCKED: 'blocked',
  /** Not read yet */
  LOADING: 'loading',
})

export type PermissionResult = PermissionStatus | typeof RESULTS.LOADING

export type PermissionAdapter = {
  key?: PermissionName
  /** Like `request`, it never rejects: a failure is reported and counts as blocked. */
  check(): Promise<PermissionResult>
  request(): Promise<PermissionResult>
}

/** Without a name it stands for a permission that this platform does not ask for. */
export function makePermissionAdapter(key?: PermissionName): PermissionAdapter {
  const read = async (source: string, operation: (name: PermissionName) => Promise<PermissionStatus>) => {
    if (!key) return RESULTS.GRANTED
    try {
      return await operation(key)
    } catch (cause) {
      reportError(new KvoError(source, { cause }))
      return RESULTS.BLOCKED
    }
  }
  return {
    key,
    check: () => read('checkPermissions', permissions.check),
    request: () => read('requestPermissions', permissions.request),
  }
}

export const cameraPermission = makePermissionAdapter('camera')
export const photoLibraryPermission = makePermissionAdapter('photoLibrary')
export const notificationPermission = makePermissionAdapter('notifications')
export const appTrackingPermission = makePermissionAdapter(isIOS ? 'appTracking' : undefined)
