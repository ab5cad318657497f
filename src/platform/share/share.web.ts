import { recordCall } from '../recorder'
import type { Share } from './types'

export const share: Share = async ({ title, url }) => {
  await recordCall('device', 'share', { title, url, message: url })
}
