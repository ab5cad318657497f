import { hexToRGB, type RGB } from '@/utils/colors'

/** Hue in degrees, saturation and brightness in percent */
export type HSV = { hue: number; saturation: number; brightness: number }

function rgbToHsv([red, green, blue]: RGB): HSV {
  const highest = Math.max(red, green, blue)
  const spread = highest - Math.min(red, green, blue)
  const sixth = () => {
    if (highest === red) return ((green - blue) / spread + 6) % 6
    return highest === green ? (blue - red) / spread + 2 : (red - green) / spread + 4
  }
  return {
    hue: spread === 0 ? 0 : 60 * sixth(),
    saturation: highest === 0 ? 0 : (100 * spread) / highest,
    brightness: (100 * highest) / 255,
  }
}

export function hsvToHex({ hue, saturation, brightness }: HSV) {
  const channel = (offset: number) => {
    const place = (offset + hue / 60) % 6
    const shade = (saturation / 100) * Math.max(0, Math.min(place, 4 - place, 1))
    return Math.round(255 * (brightness / 100) * (1 - shade))
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(5)}${channel(3)}${channel(1)}`
}

export const hexToHsv = (hex?: string) => {
  const rgb = hexToRGB(hex)
  return rgb && rgbToHsv(rgb)
}

const randomChannel = () => Math.floor(256 * Math.random())
export const randomColor = () => rgbToHsv([randomChannel(), randomChannel(), randomChannel()])

/** The same color at its fullest */
export const pureHue = (hue: number) => hsvToHex({ hue, saturation: 100, brightness: 100 })
