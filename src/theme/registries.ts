import type { iconRegistry } from './generated/pictures'
import type { Picture } from './picture'

export type { Picture }
export type IconKey = keyof typeof iconRegistry

/** The entry under a key that came from outside, such as a payment method; nothing when there is none. */
export const findPicture = (registry: Record<string, Picture>, key?: string | null) =>
  typeof key === 'string' && Object.hasOwn(registry, key) ? registry[key] : undefined
