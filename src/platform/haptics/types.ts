/** What the shopper feels: something went well, something failed, something heavy was set in motion. */
export type Haptic = 'notificationSuccess' | 'notificationError' | 'impactHeavy'

/** Never fails: a phone that cannot vibrate stays still. */
export type PlayHaptic = (kind: Haptic) => void
