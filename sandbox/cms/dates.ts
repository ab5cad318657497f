/** The same time so many days later, or earlier. */
export function daysFrom(now: Date, days: number): string {
  const date = new Date(now)
  date.setDate(date.getDate() + days)
  return date.toISOString()
}

/** A full hour of the day after, by the clock of the machine. */
export function tomorrowAt(now: Date, hour: number): string {
  const date = new Date(now)
  date.setDate(date.getDate() + 1)
  date.setHours(hour, 0, 0, 0)
  return date.toISOString()
}
