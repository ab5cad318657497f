import { type TxKey, translate } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { permissions } from '@/platform/permissions'
import { reportError } from '@/utils/errors'
import {
  cameraPermission,
  notificationPermission,
  type PermissionResult,
  photoLibraryPermission,
  RESULTS,
} from '@/utils/permissions'
import { type PermissionRequest, usePermission } from './usePermission'

/** Says that something has to be allowed, and shows the way to the system's settings. */
export const offerSettings = (title: TxKey, message: TxKey) =>
  new Promise<PermissionResult | undefined>((resolve) => {
    const openSettings = () => {
      permissions.openSettings().catch(reportError)
      resolve(undefined)
    }
    showAlert(translate(title), translate(message), [
      { text: translate('common.cancel'), style: 'cancel', onPress: () => resolve(RESULTS.BLOCKED) },
      { text: translate('alerts.settings'), onPress: openSettings },
    ])
  })

/** The system asks only once. */
const askOrOfferSettings =
  (title: TxKey, message: TxKey): PermissionRequest =>
  async (status, adapter) => {
    if (status === RESULTS.DENIED) return adapter.request()
    return status === RESULTS.BLOCKED ? offerSettings(title, message) : undefined
  }

const askForNotifications = askOrOfferSettings(
  'alerts.notificationPermission.title',
  'alerts.notificationPermission.message',
)
const askForCamera = askOrOfferSettings('alerts.cameraPermission.title', 'alerts.cameraPermission.message')
const askForPhotoLibrary = askOrOfferSettings(
  'alerts.photoLibraryPermission.title',
  'alerts.photoLibraryPermission.message',
)

export const useNotificationPermission = () => usePermission(notificationPermission, askForNotifications)
export const useCameraPermission = () => usePermission(cameraPermission, askForCamera)
export const usePhotoLibraryPermission = () => usePermission(photoLibraryPermission, askForPhotoLibrary)
