export { appStore } from './appStore'
export { compareVersions } from './compareVersions'
