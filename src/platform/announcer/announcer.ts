import { AccessibilityInfo } from 'react-native'
import type { Announcer } from './types'

export const announcer: Announcer = {
  say: (text) => AccessibilityInfo.announceForAccessibility(text),
  askTimeToRead: async (usual) => Math.max(usual, await AccessibilityInfo.getRecommendedTimeoutMillis(usual)),
}
