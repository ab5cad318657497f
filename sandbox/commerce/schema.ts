/*
 * Builds an executable copy of the platform's schema and the records that its fields are read
 * from. Object fields first get a common resolver that looks into the parent's record; the root
 * fields are then overwritten with the given functions. What a root function returns is thus the
 * record for the fields below it, down to the leaves.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import {
  buildClientSchema,
  GraphQLError,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  isObjectType,
} from 'graphql'
import type { Sandbox } from '../types.ts'

/** What answers a field: its value, or what computes it from the field's arguments. */
export type Shape = { [field: string]: unknown }
export type RootFields = Record<string, (args: any, sandbox: Sandbox) => unknown>

const kSchema = 'node_modules/@shopify/hydrogen-react/storefront.schema.json'

const readField: GraphQLFieldResolver<Shape | undefined, Sandbox> = (
  source,
  args,
  sandbox,
  { fieldName },
) => {
  // Null passes as an answer, while undefined counts as missing and fails the field, so a gap in a
  // record shows up as an error and not as a silent null.
  const value = source?.[fieldName]
  if (value === undefined) throw new GraphQLError('Not in the sandbox')
  return typeof value === 'function' ? value(args, sandbox) : value
}

/** The commerce platform's own published schema, with our answers in it. */
export function buildCommerceSchema(root: { Query: RootFields; Mutation: RootFields }): GraphQLSchema {
  const schema = buildClientSchema(JSON.parse(readFileSync(join(process.cwd(), kSchema), 'utf8')))
  for (const type of Object.values(schema.getTypeMap())) {
    // Types with two underscores describe the schema itself and must keep the resolvers that
    // graphql gave them.
    if (!isObjectType(type) || type.name.startsWith('__')) continue
    for (const field of Object.values(type.getFields())) field.resolve = readField
  }
  for (const [name, fields] of Object.entries(root)) {
    const type = schema.getType(name === 'Query' ? 'QueryRoot' : 'Mutation')
    if (!isObjectType(type)) throw new Error(`The schema has no type ${name}`)
    for (const [field, answer] of Object.entries(fields)) {
      // This has to come after the loop above, which would overwrite it. A field name that the
      // schema lacks throws here, before any query runs.
      type.getFields()[field]!.resolve = (_source, args, sandbox) => answer(args, sandbox)
    }
  }
  return schema
}

export const kPageLimit = 250

/** One page of a list, beginning behind the cursor `after`. */
export const connection =
  <Item>(items: Item[], toNode: (item: Item) => Shape) =>
  ({ first = kPageLimit, after }: { first?: number | null; after?: string | null }) => {
    if (first === null || first < 1 || first > kPageLimit) {
      throw new GraphQLError(`"first" must lie between 1 and ${kPageLimit}`)
    }
    // A cursor holds the count of items up to and including its own: after a first page of two,
    // the last cursor says 2, and the next page begins at index 2.
    const start = after ? Number(Buffer.from(after, 'base64url').toString()) : 0
    if (!Number.isInteger(start)) throw new GraphQLError(`Unknown cursor "${after}"`)
    const page = items.slice(start, start + first)
    return {
      edges: page.map((item, index) => ({
        cursor: Buffer.from(`${start + index + 1}`).toString('base64url'),
        node: toNode(item),
      })),
      pageInfo: { hasNextPage: start + first < items.length, hasPreviousPage: start > 0 },
    }
  }

export const gid = (type: string, id: number | string) => `gid://shopify/${type}/${id}`

/** The number in a global id of the type. */
export function numberOf(type: string, id: string | null | undefined): number | undefined {
  const start = gid(type, '')
  return id?.startsWith(start) ? Number(id.slice(start.length)) : undefined
}

/**
 * At least one decimal stays: 12 gives `12.0`, 12.5 gives `12.5` and 12.34 stays whole.
 */
export const money = (amount: number) => ({
  __typename: 'MoneyV2',
  amount: amount.toFixed(2).replace(/0$/, ''),
  currencyCode: 'USD',
})
