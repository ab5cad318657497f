/** Nothing for a date that is absent, empty, 0 or none at all. */
export function makeDate(value?: string | number | null): Date | undefined {
  if (!value) return undefined
  const date = new Date(value)
  return Number.isNaN(date.getTime()) ? undefined : date
}
