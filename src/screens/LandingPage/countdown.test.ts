import { countdownText, getSecondsRemaining } from './countdown'

test.each([
  { milliseconds: 400, text: '00:00:01' },
  { milliseconds: -999, text: '00:00:00' },
  { milliseconds: 86_399_000, text: '23:59:59' },
  { milliseconds: 93_784_000, text: '01:02:03:04' },
  { milliseconds: 100 * 86_400_000, text: '100:00:00:00' },
])('$milliseconds ms before the end the clock shows $text', ({ milliseconds, text }) => {
  expect(countdownText(getSecondsRemaining(new Date(milliseconds), 0))).toBe(text)
})
