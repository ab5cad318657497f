import type { SandboxRequest } from './types.ts'

/** Thrown by a service, answered as `{message}`. */
export class Refusal extends Error {
  status: number
  constructor(message: string, status = 400) {
    super(message)
    this.status = status
  }
}

export function refuse(message: string, status = 400): never {
  throw new Refusal(message, status)
}

/** The header must have exactly this value, or the request is refused with 401. */
export function requireHeader(request: SandboxRequest, name: string, value: string, status = 401) {
  if (request.headers[name.toLowerCase()] !== value) refuse(`Missing or wrong header ${name}`, status)
}

/**
 * Refuses names that are missing or not listed. A name that ends in "?" may be left out:
 * `requireQuery(request, ['page', 'pagesize?'])`.
 */
export function requireQuery(request: SandboxRequest, names: string[]) {
  requireNames(Object.keys(request.query), names, 'query parameter')
}

/** A query parameter as text; the last one when it is repeated, undefined when it is absent or bare. */
export function queryText(request: SandboxRequest, name: string): string | undefined {
  const value = request.query[name]
  return (Array.isArray(value) ? value.at(-1) : value) ?? undefined
}

/** A query parameter as a whole number from `minimum` up. */
export function queryNumber(request: SandboxRequest, name: string, fallback: number, minimum = 0): number {
  const text = queryText(request, name)
  if (text === undefined) return fallback
  const value = Number(text)
  if (!Number.isInteger(value) || value < minimum || text === '')
    refuse(`Query parameter ${name} must be a whole number from ${minimum} up`)
  return value
}

export type Shape = { [name: string]: Kind }
/** `[kind]` is a list of it. */
export type Kind = 'text' | 'number' | 'boolean' | 'list' | 'record' | 'any' | Shape | readonly [Kind]

/**
 * Refuses a body that does not have this shape, and names the field. A name that ends in "?" may be left out:
 * `requireBody(request.body, { email: 'text', devices: [{ os: 'text', 'label?': 'text' }] })`.
 */
export function requireBody(body: unknown, shape: Kind, place = 'body') {
  if (shape === 'any') return
  if (typeof shape === 'string') {
    if (kindOf(body) !== shape) refuse(`${place} must be a ${shape}`)
    return
  }
  if (isListOf(shape)) {
    if (!Array.isArray(body)) refuse(`${place} must be a list`)
    body.forEach((item, index) => {
      requireBody(item, shape[0], `${place}[${index}]`)
    })
    return
  }
  if (kindOf(body) !== 'record') refuse(`${place} must be a record`)
  const record = body as Record<string, unknown>
  requireNames(
    Object.keys(record).filter((name) => record[name] !== undefined),
    Object.keys(shape),
    `field in ${place}:`,
  )
  for (const [name, kind] of Object.entries(shape)) {
    const field = name.replace(/\?$/, '')
    if (record[field] !== undefined) requireBody(record[field], kind, `${place}.${field}`)
  }
}

const isListOf = (kind: Kind): kind is readonly [Kind] => Array.isArray(kind)

function requireNames(given: string[], names: string[], what: string) {
  const known = new Set(names.map((name) => name.replace(/\?$/, '')))
  const unknown = given.find((name) => !known.has(name))
  if (unknown !== undefined) refuse(`Unknown ${what} ${unknown}`)
  const missing = names.find((name) => !name.endsWith('?') && !given.includes(name))
  if (missing !== undefined) refuse(`Missing ${what} ${missing}`)
}

function kindOf(value: unknown) {
  if (value === null) return 'null'
  if (Array.isArray(value)) return 'list'
  if (typeof value === 'string') return 'text'
  return typeof value === 'object' ? 'record' : typeof value
}
