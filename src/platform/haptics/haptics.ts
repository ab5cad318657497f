import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics'
import type { Haptic, PlayHaptic } from './types'

const patterns: Record<Haptic, () => Promise<void>> = {
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
  impactHeavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
}

export const playHaptic: PlayHaptic = (kind) => {
  patterns[kind]().catch(() => undefined)
}
