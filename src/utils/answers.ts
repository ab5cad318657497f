/** For reading what a service has sent, of which no part is sure to have the agreed form. */
import { EnvironmentTypeError, reportError } from './errors'

/** A record as it was sent: any of its fields may be missing or of another type. */
export type Served = Record<string, any>

export const asText = (value: unknown) => (typeof value === 'string' ? value : undefined)

export const asNumber = (value: unknown) => (Number.isFinite(value) ? (value as number) : undefined)

export const asRecord = (value: unknown): Served | undefined =>
  value !== null && typeof value === 'object' && !Array.isArray(value) ? value : undefined

export const asList = (value: unknown): any[] | undefined => (Array.isArray(value) ? value : undefined)

/** Some services write their ids as texts, others as numbers. */
export const asId = (value: unknown) => asText(value) ?? asNumber(value)?.toString()

/** For what a record cannot do without. */
export function required<T>(value: T | undefined, name: string): T {
  if (value === undefined) throw new EnvironmentTypeError('answer', name, 'Missing or of another type')
  return value
}

/** Reads each entry of a list. One at which `read` throws is left out and reported; what is no list has none. */
export function readList<Served, Read>(
  list: readonly Served[] | null | undefined,
  read: (entry: Served, place: number) => Read,
): Read[] {
  if (!Array.isArray(list)) return []
  const entries: Read[] = []
  list.forEach((entry, place) => {
    try {
      entries.push(read(entry, place))
    } catch (error) {
      reportError(error)
    }
  })
  return entries
}

export const readTexts = (list: readonly unknown[] | null | undefined) =>
  readList(list, (entry) => required(asText(entry), 'text in a list'))

/** Null counts as absent, at any depth. */
export function withoutNulls(value: unknown): any {
  if (Array.isArray(value))
    return readList(value, (entry) => required(withoutNulls(entry), 'entry of a list'))
  if (value === null || typeof value !== 'object') return value ?? undefined
  // Every page of products passes through here: one copy for each record, and no lists on the way.
  const copy: Record<string, unknown> = {}
  for (const name of Object.keys(value)) {
    const field = (value as typeof copy)[name]
    if (field !== null && name !== '__proto__') copy[name] = withoutNulls(field)
  }
  return copy
}
