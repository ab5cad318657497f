import { act, renderHook, waitFor } from '@testing-library/react-native'
import { records, renewReadings, useRecord, writeRecord } from '.'

let held = 'first'
const request = jest.fn(async () => held)
const show = (name: string, freshFor?: number) => renderHook(() => useRecord([name], request, { freshFor }))
const pass = (milliseconds: number) => {
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + milliseconds)
}

beforeEach(() => {
  held = 'first'
  request.mockClear()
})
afterEach(() => jest.restoreAllMocks())

test('all who show a record get one answer, and what is written to it', async () => {
  const [one, other] = [await show('shared'), await show('shared')]
  await waitFor(() => expect(one.result.current[0]).toEqual({ loading: false, value: 'first' }))
  await act(() =>
    writeRecord<string, string>(
      ['shared'],
      async () => 'written',
      (_, answer) => answer,
    ),
  )
  for (const { result } of [one, other]) expect(result.current[0].value).toBe('written')
  expect(request).toHaveBeenCalledTimes(1)
})

test('a reading that a write overtakes is made anew, and one that begins meanwhile waits for it', async () => {
  const [answers, consent] = [Promise.withResolvers<string>(), Promise.withResolvers<string>()]
  request.mockReturnValueOnce(answers.promise)
  const { result } = await show('overtaken')
  const write = writeRecord<string, string>(
    ['overtaken'],
    () => consent.promise,
    (before, answer) => before && answer,
  )
  answers.resolve('old')
  held = 'new'
  await act(async () => new Promise(setImmediate))
  expect(result.current[0]).toMatchObject({ loading: true })
  consent.resolve('new')
  await write
  await waitFor(() => expect(result.current[0].value).toBe('new'))
})

test('a page that is opened while the one before it still saves waits for what that brings', async () => {
  const left = await show('left')
  await waitFor(() => expect(left.result.current[0].value).toBe('first'))
  const answer = Promise.withResolvers<string>()
  const write = writeRecord<string, string>(
    ['left'],
    () => answer.promise,
    () => 'new',
  )
  await left.unmount()
  const { result } = await show('left')
  expect(result.current[0]).toEqual({ loading: true })
  held = 'new'
  await act(async () => answer.resolve('new'))
  await write
  await waitFor(() => expect(result.current[0]).toEqual({ loading: false, value: 'new' }))
})

test('over something good it is renewed quietly, whatever became of the last time', async () => {
  const { result } = await show('old', 1000)
  await waitFor(() => expect(result.current[0].value).toBe('first'))
  const seen = jest.fn()
  pass(1000)
  request.mockRejectedValueOnce(new Error('offline'))
  await act(() => renewReadings())
  seen(result.current[0])
  held = 'second'
  const answer = Promise.withResolvers<string>()
  request.mockReturnValueOnce(answer.promise)
  await act(async () => void renewReadings())
  seen(result.current[0])
  expect(seen.mock.calls).toEqual([
    [{ loading: false, value: 'first' }],
    [{ loading: false, value: 'first' }],
  ])
  await act(async () => answer.resolve('second'))
  expect(result.current[0]).toEqual({ loading: false, value: 'second' })
})

test('what a write without an answer has done shows with the next renewal', async () => {
  const { result } = await show('in doubt')
  await waitFor(() => expect(result.current[0].value).toBe('first'))
  const lost = new Error('offline')
  const write = writeRecord<string, string>(
    ['in doubt'],
    () => Promise.reject(lost),
    () => 'never',
  )
  await expect(write).rejects.toBe(lost)
  held = 'written'
  for (const _ of ['once', 'not again']) await act(() => renewReadings())
  expect(result.current[0]).toEqual({ loading: false, value: 'written' })
  expect(request).toHaveBeenCalledTimes(2)
})

test('what was canceled before it had come, such as with a session, comes with the next renewal', async () => {
  const { result } = await renderHook(() => useRecord(['canceled'], request, { isOnDemand: true }))
  await act(() => renewReadings())
  expect(request).not.toHaveBeenCalled()
  request.mockReturnValueOnce(new Promise(() => {}))
  await act(async () => {
    const reading = result.current[1]()
    await new Promise(setImmediate)
    records.cancelQueries({ queryKey: ['canceled'] })
    records.removeQueries({ queryKey: ['canceled'] })
    await reading
  })
  expect(result.current[0]).toEqual({ loading: false })
  await act(() => renewReadings())
  expect(result.current[0]).toEqual({ loading: false, value: 'first' })
})

test('who waits for it sees that it is read, and that it has failed', async () => {
  const { result } = await show('awaited')
  await waitFor(() => expect(result.current[0].value).toBe('first'))
  const answer = Promise.withResolvers<string>()
  request.mockReturnValueOnce(answer.promise)
  const reload = async () => void result.current[1]()
  await act(reload)
  expect(result.current[0]).toEqual({ loading: true, value: 'first' })
  const failure = new Error('offline')
  await act(async () => answer.reject(failure))
  expect(result.current[0]).toEqual({ loading: false, value: 'first', error: failure })
  await act(() => renewReadings())
  expect(result.current[0]).toEqual({ loading: false, value: 'first' })
})

test('who asks again does not wait for what was asked for before, and sees the answer at once', async () => {
  request.mockReturnValueOnce(new Promise(() => {}))
  const drawn: unknown[] = []
  const { result } = await renderHook(() => {
    const record = useRecord(['hanging'], request)
    drawn.push(record[0])
    return record
  })
  await act(() => result.current[1]())
  expect(result.current[0]).toEqual({ loading: false, value: 'first' })
  expect(drawn).not.toContainEqual({ loading: true, value: 'first' })
})
