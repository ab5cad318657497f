import { recordCall } from '../recorder'
import type { SocialService } from './types'

export const social: SocialService = {
  async initialize() {
    await recordCall('social', 'initialize')
  },
  async setAdvertiserTracking(allowed) {
    await recordCall('social', 'setAdvertiserTracking', allowed)
  },
  canShareLink: async () => true,
  async shareLink(url) {
    await recordCall('device', 'share', { url })
  },
}
