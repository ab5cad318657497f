import { closestColor, hexToRGB, type RGB } from './colors'

test.each([
  ['ff8000', [255, 128, 0]],
  ['#C0FFEE', [192, 255, 238]],
  ['#fff', undefined],
  ['#ff800080', undefined],
  [undefined, undefined],
])('%s is read as %j', (text, color) => {
  expect(hexToRGB(text)).toEqual(color)
})

test.each<[target: RGB, candidates: (string | undefined)[], index: number]>([
  // White and black are matched by their like alone, and by the first of them
  [[200, 200, 200], ['#ff9696', '#ffffff', '#c8c8c8'], 1],
  [[30, 30, 30], ['#303030', '#ff0000'], -1],
  [[190, 190, 190], ['#ffffff', '#808080'], 1],
  // Others by their hue; candidates without a color keep their place
  [[200, 20, 20], [undefined, '#00ff00', '#640a0a'], 2],
  [[0, 0, 255], ['none', '#0000ff', '#0000ff'], 1],
])('nearest to %j among %j is number %i', (target, candidates, index) => {
  expect(closestColor(target, candidates)).toEqual([candidates[index], index])
})
