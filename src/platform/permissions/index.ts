export { permissions } from './permissions'
export type { PermissionName, PermissionStatus } from './types'
