import { type Action, type AsyncActionTypes, isSuccessAction } from './actions'
import {
  type APIResult,
  createEmptyAPIResult,
  createErrorAPIResult,
  createLoadingAPIResult,
  createSuccessAPIResult,
} from './results'

export type Reducer<S> = (state: S, action: Action) => S
export type ReducerPair<S> = [type: string, reducer: Reducer<S>]

/** The fields of a slice that hold an `APIResult`. */
export type ResultKey<S> = { [K in keyof S]: S[K] extends APIResult<any> ? K : never }[keyof S]

type ResultReducer = (result: APIResult<any>, action: Action) => APIResult<any>

const forKey =
  (change: ResultReducer) =>
  <S>(key: ResultKey<S>): Reducer<S> =>
  (state, action) => {
    const result = state[key] as APIResult<any>
    const next = change(result, action)
    return next === result ? state : { ...state, [key]: next }
  }

const loadingReducer = forKey(() => createLoadingAPIResult())
const successReducer = forKey((result, action) =>
  isSuccessAction(action) ? createSuccessAPIResult(action.value) : result,
)
const errorReducer = forKey((result, { error }) =>
  error === undefined ? result : createErrorAPIResult(error),
)

export const setLoadingAndPersistData = forKey(({ value }) => ({ loading: true, value }))
export const setErrorAndPersistData = forKey(({ value }, { error }) => ({ loading: false, error, value }))
/** Lays the fields of the answer over those of the old value. */
export const partialResult = forKey((result, { value }) =>
  createSuccessAPIResult({ ...result.value, ...value }),
)
export const resetAsyncReducer = forKey(() => createEmptyAPIResult())

type Replacements<S> = { loading?: Reducer<S>; success?: Reducer<S>; error?: Reducer<S> }

/** The old value stays while an operation runs, and when it fails. */
export const keepValue = <S>(key: ResultKey<S>): Replacements<S> => ({
  loading: setLoadingAndPersistData(key),
  error: setErrorAndPersistData(key),
})

/** How one operation changes one field; by default each step drops what was there. */
export const asyncReducer = <S>(
  types: AsyncActionTypes,
  key: ResultKey<S>,
  { loading, success, error }: Replacements<S> = {},
): ReducerPair<S>[] => [
  [types.start, loading ?? loadingReducer<S>(key)],
  [types.done, success ?? successReducer<S>(key)],
  [types.fail, error ?? errorReducer<S>(key)],
]

export const combinedReducer = <S>(type: string, ...reducers: Reducer<S>[]): ReducerPair<S> => [
  type,
  (state, action) => reducers.reduce((current, reducer) => reducer(current, action), state),
]

export const mapReducers =
  <S>(table: Record<string, Reducer<S>>, initialState: S) =>
  (state: S | undefined, action: Action): S => {
    const current = state ?? initialState
    const reducer = Object.hasOwn(table, action.type) ? table[action.type] : undefined
    return reducer ? reducer(current, action) : current
  }

const isPair = <S>(entry: ReducerPair<S> | ReducerPair<S>[]): entry is ReducerPair<S> =>
  typeof entry[0] === 'string'

export const mapReducersArray = <S>(
  pairs: (ReducerPair<S> | ReducerPair<S>[])[] | undefined,
  initialState: S,
) =>
  mapReducers(
    Object.fromEntries((pairs ?? []).flatMap((entry) => (isPair(entry) ? [entry] : entry))),
    initialState,
  )
