export { useCameraPermission, useNotificationPermission, usePhotoLibraryPermission } from './permissionHooks'
export { usePermission } from './usePermission'
