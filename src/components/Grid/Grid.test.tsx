import { render, screen } from '@testing-library/react-native'
import { Text } from '../Text'
import { chunkGrid, Grid } from '.'
import { gridRows } from './gridRows'

test('groups hold no empty places', () => {
  expect([...chunkGrid([1, 2, 3, 4, 5, 6, 7], 3)]).toEqual([[1, 2, 3], [4, 5, 6], [7]])
})

test('an inserted element fills the row at its index and moves no item to another column', () => {
  const banner = <Text>Spotlight</Text>
  const rows = (items: string[]) =>
    gridRows(items, 2, { 1: banner }).map(({ cells }) => cells.map(({ item }) => item))
  expect(rows(['a', 'b', 'c'])).toEqual([['a', 'b'], [banner], ['c']])
  expect(rows(['a'])).toEqual([['a'], [banner]])
  expect(rows([])).toEqual([])
})

test('a grid without data shows what stands for an empty one', async () => {
  await render(<Grid renderItem={() => null} ListEmptyComponent={<Text>Nothing here</Text>} />)
  expect(screen.getByText('Nothing here')).toBeOnTheScreen()
})
