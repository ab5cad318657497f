type Size = { width: number; height: number }
type Point = { x: number; y: number }

/** The picture's scale, and how far it is moved away from the middle of its frame. */
export type Zoom = Point & { scale: number }

export const kMaxScale = 4
export const kDoubleTapScale = 2.5
export const kWhole: Zoom = { scale: 1, x: 0, y: 0 }

const between = (low: number, value: number, high: number) => {
  'worklet'
  return Math.min(Math.max(value, low), high)
}

/** The nearest state in which the picture fills its frame. */
export function keepInFrame({ scale, x, y }: Zoom, { width, height }: Size): Zoom {
  'worklet'
  const shown = between(1, scale, kMaxScale)
  const wayX = (width * (shown - 1)) / 2
  const wayY = (height * (shown - 1)) / 2
  return { scale: shown, x: between(-wayX, x, wayX), y: between(-wayY, y, wayY) }
}

/** Changes the scale so that what lies at the point of the frame stays there. */
export function zoomAt(from: Zoom, scale: number, point: Point, { width, height }: Size): Zoom {
  'worklet'
  const factor = scale / from.scale
  const x = point.x - width / 2
  const y = point.y - height / 2
  return { scale, x: x - (x - from.x) * factor, y: y - (y - from.y) * factor }
}
