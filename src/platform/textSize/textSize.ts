import type { ScaleText } from './types'

/** The system does it. */
export const scaleText: ScaleText = (style) => style
