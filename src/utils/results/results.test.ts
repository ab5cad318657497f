import { act, renderHook } from '@testing-library/react-native'
import {
  type Action,
  type APIResult,
  asyncAction,
  asyncReducer,
  combinedReducer,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  partialResult,
  resetAsyncReducer,
  useAPIResultState,
} from '.'

type State = { data: APIResult<Record<string, number>>; other: APIResult<number> }

const types = generateActionTypes('shop').subType('data')
const [load, reload, merge] = [types.async('load'), types.async('reload'), types.async('merge')]
const keep = keepValue<State>('data')
const initial: State = { data: { loading: false }, other: { loading: false, value: 1 } }
const reducer = mapReducersArray<State>(
  [
    asyncReducer(load, 'data'),
    asyncReducer(reload, 'data', keep),
    asyncReducer(merge, 'data', { ...keep, success: partialResult('data') }),
    combinedReducer(types.value('clear'), resetAsyncReducer('data'), resetAsyncReducer('other')),
  ],
  initial,
)

const old: State = { ...initial, data: { loading: false, error: 'old', value: { a: 1, b: 2 } } }

test.each<[action: Action, data: APIResult<unknown>]>([
  [{ type: 'shop/data/load/start' }, { loading: true }],
  [
    { type: 'shop/data/load/done', value: { c: 3 } },
    { loading: false, value: { c: 3 } },
  ],
  [{ type: 'shop/data/load/done' }, old.data],
  [
    { type: 'shop/data/load/fail', error: 'new' },
    { loading: false, error: 'new' },
  ],
  [{ type: 'shop/data/reload/start' }, { loading: true, value: old.data.value }],
  [
    { type: 'shop/data/reload/fail', error: 'new' },
    { loading: false, error: 'new', value: old.data.value },
  ],
  [
    { type: 'shop/data/merge/done', value: { b: 3 } },
    { loading: false, value: { a: 1, b: 3 } },
  ],
  [{ type: 'shop/data/clear' }, { loading: false }],
])('%j leaves %j', (action, data) => {
  expect(reducer(old, action).data).toEqual(data)
})

test('an action of somebody else changes nothing at all', () => {
  expect(reducer(old, { type: 'toString' })).toBe(old)
  expect(reducer(undefined, { type: 'shop/data' })).toBe(initial)
})

test('an operation tells the store of its start and its end, and passes its outcome on', async () => {
  const dispatch = jest.fn()
  const error = new Error('offline')
  expect(await asyncAction(Promise.resolve(5), load, dispatch)).toBe(5)
  await expect(asyncAction(Promise.reject(error), load, dispatch)).rejects.toBe(error)
  expect(dispatch.mock.calls.flat()).toEqual([
    { type: load.start },
    { type: load.done, value: 5 },
    { type: load.start },
    { type: load.fail, error },
  ])
})

test('of overlapping runs only the newest one is shown, and a failure keeps the value', async () => {
  const { result } = await renderHook(() => useAPIResultState<string>({ loading: true }))
  const [, run] = result.current
  const slow = Promise.withResolvers<string>()
  await act(async () => {
    const older = run(slow.promise)
    await run(Promise.resolve('new'))
    slow.resolve('old')
    expect(await older).toBe('old')
  })
  expect(result.current[0]).toEqual({ loading: false, value: 'new' })

  const error = new Error('offline')
  await act(() => expect(run(Promise.reject(error))).rejects.toBe(error))
  expect(result.current[0]).toEqual({ loading: false, error, value: 'new' })
})
