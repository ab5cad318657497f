import { Config } from '@/config'
import { device } from '@/platform/device'
import { compareVersions, type StoreAnswer, storePage } from '@/platform/storePage'
import { inTime } from '@/utils/async'

/** Gives the store's answer when the app must be updated: it is too old, and the store has a newer one. */
export async function versionNotSupported(minSupportedVersion: string): Promise<StoreAnswer | undefined> {
  try {
    if (compareVersions(minSupportedVersion, device.version) !== 1) return undefined
    const answer = await inTime(storePage.lookUp(), Config.defaultTimeout)
    return answer.needsUpdate ? answer : undefined
  } catch {
    return undefined // nobody is kept out because the store is out of reach
  }
}
