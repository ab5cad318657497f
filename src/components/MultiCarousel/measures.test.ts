/*
 * Checks the arithmetic from settings to page sizes and from a scroll offset to a page, each case
 * varying a few values of one base carousel.
 */
import { measureCarousel, pageAt } from './measures'

/**
 * Unchanged, it gives items of 187.5, pages of 375 and three pages for the five items.
 */
const carousel = {
  itemsCount: 5,
  width: 375,
  itemWidth: 175,
  peekSize: 0,
  itemsPerPage: 2 as number | 'auto',
}

// "auto" fits floor(375 / 175) = 2 items; a width of 100 fits none and falls back to one.
test.each([
  { name: 'two and a peek', given: { peekSize: 48 }, itemWidth: 163.5, pageWidth: 327, pageCount: 3 },
  {
    name: 'a fifth of the next',
    given: { itemsPerPage: 1.2 },
    itemWidth: 312.5,
    pageWidth: 312.5,
    pageCount: 5,
  },
  { name: 'less than one item', given: { itemsPerPage: 0.5 }, itemWidth: 750, pageWidth: 750, pageCount: 5 },
  { name: 'no items per page', given: { itemsPerPage: 0 }, itemWidth: 375, pageWidth: 375, pageCount: 5 },
  {
    name: 'centered',
    given: { itemsPerPage: 1, peekSize: 40, centerMode: true },
    itemWidth: 295,
    pageWidth: 295,
    pageCount: 5,
  },
  {
    name: 'as many as fit',
    given: { itemsPerPage: 'auto' as const },
    itemWidth: 175,
    pageWidth: 350,
    pageCount: 3,
  },
  {
    name: 'too narrow for one',
    given: { itemsPerPage: 'auto' as const, width: 100 },
    itemWidth: 175,
    pageWidth: 175,
    pageCount: 5,
  },
])('measures a carousel with $name', ({ given, itemWidth, pageWidth, pageCount }) => {
  expect(measureCarousel({ ...carousel, ...given })).toMatchObject({ itemWidth, pageWidth, pageCount })
})

// 200 / 375 rounds to page 1. 562.5 + 375 reaches the content width of 937.5, so the end counts as
// page 2.
test.each([
  { offset: 0, page: 0 },
  { offset: 200, page: 1 },
  { offset: 562.5, page: 2 }, // the last page holds one item and cannot reach its own start
  { offset: -40, page: 0 },
])('an offset of $offset shows page $page', ({ offset, page }) => {
  expect(pageAt({ ...measureCarousel(carousel), offset, contentWidth: 937.5 })).toBe(page)
})
