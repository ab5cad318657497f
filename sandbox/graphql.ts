/*
 * Answers GraphQL requests from a schema file and a table of resolvers. A request passes through
 * parsing, validation and a check of its variables before it is executed, and each step relies on
 * the one before. Trouble with the document, its variables or its execution is answered as a list
 * of `errors`, while a wrong method or a body without a query is refused outright.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import {
  buildSchema,
  execute,
  GraphQLError,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  getOperationAST,
  isObjectType,
  isScalarType,
  parse,
  validate,
} from 'graphql'
import { refuse } from './check.ts'
import type { Answer, Fault, SandboxRequest } from './types.ts'

export type Resolvers<Context> = Record<string, Record<string, GraphQLFieldResolver<any, Context>>>

/** A schema of `sandbox/schema` with what computes its fields; the others are read from their record. */
export function loadSchema<Context>(file: string, resolvers: Resolvers<Context>): GraphQLSchema {
  const schema = buildSchema(readFileSync(join(process.cwd(), 'sandbox/schema', file), 'utf8'))
  // A scalar declared in a schema file accepts any value by default. These two, where the file has
  // them, are made to check the numbers sent as variables.
  for (const name of ['FloatType', 'IntType']) {
    const scalar = schema.getType(name)
    if (isScalarType(scalar)) scalar.parseValue = readNumber
  }
  for (const [name, fields] of Object.entries(resolvers)) {
    const type = schema.getType(name)
    if (!isObjectType(type)) throw new Error(`${file} has no type ${name}`)
    // An unknown field name throws while loading. Fields without an entry keep graphql's default,
    // which reads the property of the same name.
    for (const [field, resolve] of Object.entries(fields)) type.getFields()[field]!.resolve = resolve
  }
  return schema
}

function readNumber(value: unknown) {
  // Text is not converted: `"5"` is turned down, 5 passes.
  if (typeof value !== 'number') throw new GraphQLError(`${JSON.stringify(value)} is not a number`)
  return value
}

/** A request with a single operation need not name it beside the document. */
export const graphqlOperation = ({ body }: SandboxRequest) =>
  String(body?.operationName ?? /\b(?:query|mutation)\s+(\w+)/.exec(body?.query)?.[1] ?? '')

type Settings<Context> = {
  schema: GraphQLSchema
  context: Context
  /** Services that ignore variables which the operation does not declare. */
  ignoresExtraVariables?: boolean
}

/** Carries out the request as its document says, and refuses whatever the schema does not know. */
export async function answerGraphql<Context>(
  request: SandboxRequest,
  { schema, context, ignoresExtraVariables }: Settings<Context>,
): Promise<Answer> {
  // An empty body arrives as null; the empty object lets it reach the check of `query` below.
  const { query, variables, operationName } = request.body ?? {}
  if (request.method !== 'POST') refuse('Only POST is known here', 405)
  if (typeof query !== 'string') refuse('The body must be JSON with a "query"')

  const document = parseDocument(query)
  const errors = document instanceof GraphQLError ? [document] : validate(schema, document)
  if (document instanceof GraphQLError || errors.length > 0) return { body: { errors } }

  const declared = getOperationAST(document, operationName)?.variableDefinitions ?? []
  const names = declared.map(({ variable }) => variable.name.value)
  // With `query A($id: ID!)` and the variables `id` and `size`, this finds `size`. `execute`
  // itself would ignore it without a word.
  const extra = Object.keys(variables ?? {}).find((name) => !names.includes(name))
  if (extra && !ignoresExtraVariables) return graphqlErrors([{ message: `Unknown variable "$${extra}"` }])

  const result = await execute({
    schema,
    document,
    operationName,
    variableValues: variables,
    contextValue: context,
  })
  // One failed field is enough to leave out all data, even where graphql has a partial result.
  return { body: result.errors ? { errors: result.errors } : { data: result.data } }
}

function parseDocument(query: string) {
  try {
    return parse(query)
  } catch (error) {
    // The syntax error is returned, not thrown, so that the caller can report it like an error of
    // validation.
    return error as GraphQLError
  }
}

const graphqlErrors = (errors: unknown[] = []): Answer => ({ body: { errors } })

export const graphqlFault = (fault: Fault) => graphqlErrors(fault.errors)
