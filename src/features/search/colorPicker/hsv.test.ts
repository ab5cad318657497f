import { hexToHsv, hsvToHex } from './hsv'

test.each([
  ['#ff0000', { hue: 0, saturation: 100, brightness: 100 }],
  ['#0000ff', { hue: 240, saturation: 100, brightness: 100 }],
  ['#008000', { hue: 120, saturation: 100, brightness: (100 * 128) / 255 }],
  ['#ffffff', { hue: 0, saturation: 0, brightness: 100 }],
  ['#000000', { hue: 0, saturation: 0, brightness: 0 }],
])('%s', (hex, hsv) => {
  expect(hexToHsv(hex)).toEqual(hsv)
  expect(hsvToHex(hsv)).toBe(hex)
})

test('every color survives the way there and back', () => {
  for (let color = 0; color <= 0xffffff; color += 7919) {
    const hex = `#${color.toString(16).padStart(6, '0')}`
    expect(hsvToHex(hexToHsv(hex)!)).toBe(hex)
  }
})
