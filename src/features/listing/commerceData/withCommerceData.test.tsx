import { act, render } from '@testing-library/react-native'
import type { CommerceData, CommerceDataSource } from '@/types'
import { type CommerceViewProps, withCommerceData } from '.'

const page = (keyword: string): CommerceData => ({ keyword, products: [], navMenu: {} })

/** A provider that loads a page for each word, and the properties that its view has got last. */
function setUp(initialPage?: CommerceData) {
  const answers = new Map<string, PromiseWithResolvers<CommerceData>>()
  const load = jest.fn((_source: CommerceDataSource, { word }: { word: string }) => {
    const answer = Promise.withResolvers<CommerceData>()
    answers.set(word, answer)
    return answer.promise
  })
  const seen: CommerceViewProps[] = []
  const Provider = withCommerceData<{ word: string; commerceDataSource: CommerceDataSource }>(
    load,
    (previous, current) => previous.word !== current.word,
    () => initialPage,
  )((props) => {
    seen.push(props)
    return null
  })
  const onDataLoaded = jest.fn()
  const onDataError = jest.fn()
  const draw = (word: string) => (
    <Provider
      word={word}
      commerceDataSource={{ fetchProductIndex: jest.fn() }}
      onDataLoaded={onDataLoaded}
      onDataError={onDataError}
    />
  )
  return { answers, load, seen, onDataLoaded, onDataError, draw, last: () => seen.at(-1)! }
}

test('the answer for earlier properties never takes the place of a later one', async () => {
  const { answers, draw, last, onDataLoaded } = setUp()
  const { rerender } = await render(draw('coats'))
  await rerender(draw('dresses'))
  await act(async () => answers.get('dresses')!.resolve(page('dresses')))
  await act(async () => answers.get('coats')!.resolve(page('coats')))
  expect(last()).toMatchObject({ commerceData: { keyword: 'dresses' }, isLoading: false })
  expect(onDataLoaded.mock.calls).toEqual([[page('dresses')]])
})

test('the old page stays while another one loads, and when that fails', async () => {
  const { answers, draw, last, onDataError } = setUp()
  const { rerender } = await render(draw('coats'))
  await act(async () => answers.get('coats')!.resolve(page('coats')))
  const isUnchanged = last().watchCommerceData()
  await rerender(draw('dresses'))
  expect(last()).toMatchObject({ commerceData: { keyword: 'coats' }, isLoading: true })
  const error = new Error('refused')
  await act(async () => answers.get('dresses')!.reject(error))
  expect(last()).toMatchObject({ commerceData: { keyword: 'coats' }, isLoading: false, error })
  expect(onDataError).toHaveBeenCalledWith(error, expect.objectContaining({ word: 'coats' }))
  expect(isUnchanged()).toBe(false)
})

test('a page that is given at the start or later is shown without a load', async () => {
  const { draw, last, load, onDataLoaded, seen } = setUp(page('given'))
  await render(draw('coats'))
  expect(seen[0]).toMatchObject({ commerceData: { keyword: 'given' }, isLoading: false })
  await act(() => last().commerceLoadData(page('merged')))
  expect(last().commerceData).toEqual(page('merged'))
  expect(onDataLoaded.mock.calls).toEqual([[page('given')], [page('merged')]])
  expect(load).not.toHaveBeenCalled()
})
