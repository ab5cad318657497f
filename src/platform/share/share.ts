import { Platform, Share as SystemShare } from 'react-native'
import type { Share } from './types'

export const share: Share = async ({ title, url }) => {
  // Android's sheet knows no address: it takes it as the message.
  await SystemShare.share(Platform.OS === 'android' ? { title, url, message: url } : { title, url })
}
