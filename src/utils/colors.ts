export type RGB = [red: number, green: number, blue: number]

/** Reads "#C0FFEE" or "c0ffee"; anything else gives nothing. */
export function hexToRGB(text?: string): RGB | undefined {
  const [, ...channels] = text?.match(/^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i) ?? []
  return channels.length === 3 ? (channels.map((channel) => Number.parseInt(channel, 16)) as RGB) : undefined
}

const isWhite = (color: RGB) => color.every((channel) => channel > 190)
const isBlack = (color: RGB) => color.every((channel) => channel < 48)

/** Cosine of the angle between two colors, which compares hues whatever their brightness. */
function similarity(a: RGB, b: RGB) {
  const product = a.reduce((sum, channel, index) => sum + channel * (b[index] ?? 0), 0)
  return product / (Math.hypot(...a) * Math.hypot(...b))
}

function score(color: RGB, target: RGB) {
  if (color.every((channel, index) => channel === target[index])) return 1
  const [white, black] = [isWhite, isBlack].map((test) => [test(color), test(target)])
  if (white?.every(Boolean) || black?.every(Boolean)) return 1
  return white?.some(Boolean) || black?.some(Boolean) ? 0 : similarity(color, target)
}

/** The candidate nearest to `target` and its place, or nothing and -1. */
export function closestColor(
  target: RGB,
  candidates: (string | undefined)[],
): [color: string | undefined, index: number] {
  let best: { score: number; color?: string; index: number } = { score: 0, index: -1 }
  for (const [index, color] of candidates.entries()) {
    const rgb = hexToRGB(color)
    if (best.score >= 1) break
    if (!rgb) continue
    const own = score(rgb, target)
    if (own > best.score) best = { score: own, color, index }
  }
  return [best.color, best.index]
}
