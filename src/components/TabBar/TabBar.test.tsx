import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from '../Text'
import { Pager } from './Pager'
import { TabBar } from './TabBar'
import { useTabState } from './useTabState'

const routes = [
  { key: 'cart', title: 'Bag' },
  { key: 'saved', title: 'Saved for Later' },
]

test('a tab is marked as soon as it is touched, and stays so only when it is pressed', async () => {
  jest.useFakeTimers()
  await render(<TabBar routes={routes} active="cart" />)
  const [cart, saved] = screen.getAllByRole('tab')
  const slideOff = async () => {
    await fireEvent(saved!, 'pressOut')
    await act(async () => jest.runAllTimers())
  }
  await fireEvent(saved!, 'pressIn')
  expect(saved).toBeSelected()
  expect(cart).not.toBeSelected()
  await slideOff()
  expect(cart).toBeSelected()

  await fireEvent(saved!, 'pressIn')
  await fireEvent.press(saved!)
  await slideOff()
  expect(saved).toBeSelected()
  jest.useRealTimers()
})

type Tabs = { tabs: typeof routes; onChange: (key: string) => void; handOver: (setTab: SetTab) => void }
type SetTab = (tab: string | number) => void

function Tabs({ tabs, onChange, handOver }: Tabs) {
  const [key, index, setTab, pagerRef] = useTabState(tabs, 0, onChange)
  useEffect(() => handOver(setTab))
  return (
    <>
      <Text text={`${key} ${index}`} />
      <Pager ref={pagerRef}>
        <Text text="bag page" />
        <Text text="saved page" />
      </Pager>
    </>
  )
}

test('a tab is set by key or position and shows its page; new tabs begin at the first', async () => {
  const onChange = jest.fn()
  let set: SetTab = () => undefined
  const handOver = (setTab: SetTab) => {
    set = setTab
  }
  const { rerender } = await render(<Tabs tabs={routes} onChange={onChange} handOver={handOver} />)
  await act(async () => set(1))
  expect(screen.getByText('saved 1')).toBeOnTheScreen()
  expect(screen.getByText('saved page')).toBeVisible()
  expect(screen.queryByText('bag page')).toBeNull()
  await act(async () => set('cart'))
  await act(async () => set('unknown'))
  await act(async () => set('saved'))
  expect(onChange.mock.calls).toEqual([['saved'], ['cart'], ['saved']])

  await rerender(<Tabs tabs={[...routes]} onChange={onChange} handOver={handOver} />)
  expect(screen.getByText('saved 1')).toBeOnTheScreen()

  await rerender(
    <Tabs tabs={[routes[0]!, { key: 'lists', title: 'Lists' }]} onChange={onChange} handOver={handOver} />,
  )
  expect(screen.getByText('cart 0')).toBeOnTheScreen()
  expect(screen.getByText('bag page')).toBeVisible()
})
