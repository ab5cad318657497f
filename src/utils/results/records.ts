import {
  notifyManager,
  QueryCache,
  QueryClient,
  type QueryFunctionContext,
  skipToken,
  useQuery,
} from '@tanstack/react-query'
import { useState } from 'react'
import { isFailure, reportError } from '../errors'
import { RequestCanceledError } from '../http'
import type { APIResult } from './results'
import { isChanging, turnsOf } from './turns'
import { useRenewal } from './useRenewal'

declare const held: unique symbol

/**
 * What names a record: its kind, and whatever tells it from others of that kind. A key that is written to also says what
 * the record holds, so that all who use it agree on that.
 */
export type RecordKey<T = unknown> = readonly unknown[] & { readonly [held]?: (value: T) => T }

// Nobody has to wait for the next turn of a clock to see what has come.
notifyManager.setScheduler(queueMicrotask)

/** Long enough for a page that is drawn anew, too short for one that is opened anew (ms) */
const kMoment = 500

/** The one holder of what pages read from the services: it is there as long as anybody shows it. */
export const records = new QueryClient({
  queryCache: new QueryCache({ onError: (error) => reportError(error) }),
  defaultOptions: {
    queries: {
      staleTime: Number.POSITIVE_INFINITY,
      gcTime: kMoment,
      networkMode: 'always',
      retry: false,
      // Only a browser would do it by itself, see `useRenewal`.
      refetchOnWindowFocus: false,
      refetchOnMount: (query) => query.getObserversCount() <= 1 && 'always',
      // A new answer is a new record, also when it says the same.
      structuralSharing: false,
    },
  },
})

// A page that is opened while the one before it still saves does not begin with what was there before.
records.getQueryCache().subscribe(({ type, query }) => {
  const isLeft = type === 'observerRemoved' && query.getObserversCount() === 0
  if (isLeft && isChanging(query.queryKey)) query.setState({ data: undefined, status: 'pending' })
})

type Request<T> = (context: Pick<QueryFunctionContext, 'signal'>) => Promise<T>

/** When its turn comes, nobody may need the answer any more. */
async function unlessCanceled<T>(signal: AbortSignal, request: Request<T>) {
  if (signal.aborted) throw new RequestCanceledError()
  return request({ signal })
}

export type RecordOptions = {
  /** How old (ms) it may be at a renewal without being read again. Nothing happens when that time is over. */
  freshFor?: number
  /** It is read only when `reload` asks for it. */
  isOnDemand?: boolean
}

/**
 * A record as its service has it, the same for all who show it. It is read at once, and again by itself when that has
 * failed or when it has grown old: quietly, for as long as there is something to show. Without a `request` nothing is
 * read. `reload` is for who waits for it; it answers how that went, and does not reject.
 */
export function useRecord<T>(
  key: RecordKey<T>,
  request: Request<T> | undefined,
  { freshFor = Number.POSITIVE_INFINITY, isOnDemand = false }: RecordOptions = {},
) {
  const { data, error, isFetching, dataUpdatedAt, errorUpdatedAt, refetch } = useQuery(
    {
      queryKey: key,
      queryFn: request ? ({ signal }) => turnsOf(key).read(() => unlessCanceled(signal, request)) : skipToken,
      enabled: request !== undefined && !isOnDemand,
    },
    records,
  )
  // Of a reading that nobody waits for, only the answer is shown.
  const [awaited, setAwaited] = useState<{ isRunning: boolean; error?: unknown; before: number }>()

  useRenewal(async () => {
    const hasFailed = error !== null && isFailure(error)
    const readAt = Math.max(dataUpdatedAt, errorUpdatedAt)
    const hasGrownOld = readAt > 0 && Date.now() - readAt >= freshFor
    const isInDoubt = records.getQueryState(key)?.isInvalidated
    // It ended with its customer's session, and they are back.
    const wasCanceled = awaited?.isRunning === false && data === undefined && error === null
    if (request && (hasFailed || hasGrownOld || isInDoubt || wasCanceled))
      await refetch({ cancelRefetch: false })
  })

  const reload = async (): Promise<{ value?: T; error?: unknown }> => {
    if (!request) return {}
    turnsOf(key).expire()
    // By itself the library would wait for a first answer that is still on its way.
    records.getQueryCache().find({ queryKey: key })?.cancel({ silent: true })
    setAwaited({ isRunning: true, before: 0 })
    const outcome = await refetch()
    const failed = outcome.error ?? undefined
    setAwaited({ isRunning: false, error: failed, before: outcome.dataUpdatedAt })
    return { value: outcome.data, error: failed }
  }

  const isEmpty = data === undefined
  const failure = awaited?.before === dataUpdatedAt ? awaited.error : undefined
  const result: APIResult<T> = {
    loading: isFetching && (isEmpty || awaited?.isRunning === true),
    ...(!isEmpty && { value: data }),
    error: isEmpty ? (error ?? undefined) : failure,
  }
  return [result, reload] as const
}

/**
 * Changes a record at its service, in turn with all other requests for it. `request` is given what is held by then, and
 * `take` says what is held after the answer: it is there at once for everybody who shows the record.
 */
export const writeRecord = <T, Answer>(
  key: RecordKey<T>,
  request: (held: T | undefined) => Promise<Answer>,
  take: (held: T | undefined, answer: Answer) => T | undefined,
): Promise<Answer> =>
  turnsOf(key).write(async () => {
    const answer = await request(records.getQueryData<T>(key)).catch((error) => {
      // It may have happened all the same: the next renewal tells.
      records.invalidateQueries({ queryKey: key, exact: true, refetchType: 'none' })
      throw error
    })
    // Whoever shows it later reads it then.
    if (records.getQueryState(key)) records.setQueryData<T>(key, (held) => take(held, answer))
    return answer
  })
