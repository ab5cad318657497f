import { Config } from '@/app/config'
import { appStore, compareVersions } from '@/platform/appStore'
import { device } from '@/platform/device'
import { atMost } from '@/utils/async'

/** Whether the app must be updated: it is too old, and the store has a newer one. Never fails. */
export async function versionNotSupported(minSupportedVersion?: string): Promise<boolean> {
  if (!minSupportedVersion) return false
  const answer = await atMost(appStore.lookUp(), Config.defaultTimeout)
  try {
    // Some builds carry their number in brackets behind the version.
    const installed = device.version.replace(/\([^)]+\)/, '')
    return Boolean(answer?.needsUpdate) && compareVersions(minSupportedVersion, installed) === 1
  } catch {
    return false
  }
}
