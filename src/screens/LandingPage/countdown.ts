const kMinute = 60
const kHour = 60 * kMinute
const kDay = 24 * kHour

/** Negative from one second after the end. */
export const getSecondsRemaining = (end?: Date, from = Date.now()) =>
  end ? Math.ceil((end.getTime() - from) / 1000) : 0

export const padNumber = (number: number, width = 2) => String(number).padStart(width, '0')

/** "02:03:04", and from one day on "01:02:03:04". */
export function countdownText(secondsRemaining: number) {
  const seconds = Math.max(0, secondsRemaining)
  const days = Math.floor(seconds / kDay)
  const time = [(seconds % kDay) / kHour, (seconds % kHour) / kMinute, seconds % kMinute].map(Math.floor)
  return (days > 0 ? [days, ...time] : time).map((part) => padNumber(part)).join(':')
}
