/** `denied`: not given yet, the system will ask. `blocked`: refused, only the system's settings can change it. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked'

export type PermissionName = 'camera' | 'photoLibrary' | 'notifications' | 'appTracking'

export type Permissions = {
  check(permission: PermissionName): Promise<PermissionStatus>
  /** Has the system ask the shopper. */
  request(permission: PermissionName): Promise<PermissionStatus>
  /** Opens the app's page in the system's settings. */
  openSettings(): Promise<void>
}
