import { render, screen, userEvent } from '@testing-library/react-native'
import { HistoryPagination } from './HistoryPagination'
import { getOffset, getShownPages } from './pages'

test.each([
  { total: 1, selected: 1, pages: [1] },
  { total: 4, selected: 4, pages: [1, 2, 3, 4] },
  { total: 6, selected: 3, pages: [1, 2, 3, 4, 5] },
  { total: 6, selected: 5, pages: [2, 3, 4, 5, 6] },
  { total: 10, selected: 7, pages: [5, 6, 7, 8, 9] },
  { total: 10, selected: 10, pages: [6, 7, 8, 9, 10] },
])('page $selected of $total is shown among $pages', ({ total, selected, pages }) => {
  expect(getShownPages(selected, total)).toEqual(pages)
})

test.each([
  { total: 2, offsets: [-28, 28, undefined] },
  { total: 3, offsets: [-56, 0, 56] },
  { total: 4, offsets: [undefined, undefined, undefined] },
])('of $total pages the selected one stands in the middle', ({ total, offsets }) => {
  expect([1, 2, 3].map((selected) => getOffset(selected, total))).toEqual(offsets)
})

test('a history that has shrunk below its page still lets choose one', async () => {
  const changePage = jest.fn()
  await render(<HistoryPagination selectedPage={4} totalPages={3} changePage={changePage} />)
  const user = userEvent.setup()
  await user.press(screen.getByRole('button', { name: 'Next Page' }))
  expect(changePage).not.toHaveBeenCalled()
  await user.press(screen.getByRole('button', { name: 'Open Page 2' }))
  expect(changePage).toHaveBeenCalledWith(2)
})
