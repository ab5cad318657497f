import { recordCall } from '../recorder'
import type { SupportChat } from './types'

export const supportChat: SupportChat = {
  async present() {
    await recordCall('supportChat', 'present')
  },
}
