import { useQuery } from '@tanstack/react-query'
import { type GraphQLDocument, operationName } from '../graphql'
import { askDato, datoQueryClient } from './client'
import { DatoAPIError } from './DatoAPIError'

export type DatoQueryResult<Value> = {
  error: DatoAPIError | null
  loading: boolean
  /** Absent until there is an answer. */
  value?: Value
  /** Asks again; for screens that can be refreshed. */
  refetch(): Promise<unknown>
}

const failures = new WeakMap<Error, Record<string, DatoAPIError>>()

/** The failure of a query under the name of the function that asked: the same object at every drawing. */
export function datoErrorState(error: Error | null | undefined, source: string) {
  if (!error) return null
  const bySource = failures.get(error) ?? {}
  failures.set(error, bySource)
  bySource[source] ??= new DatoAPIError(source, error)
  return bySource[source]
}

const readers = new WeakMap<object, (answer: any) => any>()

/** The same reading for all components that want an answer: a long list has one in each tile. */
function oncePerAnswer<Data, Value>(normalizer: (answer: Data) => Value): (answer: Data) => Value {
  const values = new WeakMap<object, Value>()
  const read =
    readers.get(normalizer) ??
    ((answer: Data) => {
      const key = answer as object
      if (!values.has(key)) values.set(key, normalizer(answer))
      return values.get(key) as Value
    })
  readers.set(normalizer, read)
  return read
}

const queryOf = <Data, Variables extends object>(
  document: GraphQLDocument<Data, Variables>,
  variables?: Variables,
) => ({
  queryKey: [operationName(document), variables],
  queryFn: () => askDato(document, variables ?? ({} as Variables)),
})

/** Asks before any component does; the first one that wants the answer then finds the question on its way. */
export const askDatoEarly = <Data, Variables extends object>(
  document: GraphQLDocument<Data, Variables>,
  variables?: Variables,
) => datoQueryClient.prefetchQuery(queryOf(document, variables))

type Options<Variables> = { variables?: Variables; enabled?: boolean }

/**
 * Content of the CMS. The same document with the same variables is asked for once in a run, however many
 * components want it. `normalizer` must be the same function on every drawing: then it runs once for each
 * answer. What it throws becomes the `error`.
 */
export function useDatoQueryResult<Data, Variables extends object, Value>(
  source: string,
  document: GraphQLDocument<Data, Variables>,
  normalizer: (answer: Data) => Value,
  { variables, enabled }: Options<Variables> = {},
): DatoQueryResult<Value> {
  const { data, error, isFetching, refetch } = useQuery({
    ...queryOf(document, variables),
    select: oncePerAnswer(normalizer),
    enabled,
  })
  return { error: datoErrorState(error, source), loading: isFetching, value: data, refetch }
}
