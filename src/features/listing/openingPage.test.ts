import '@test/sandbox'
import { requestOpeningPage, takeOpeningPage, takeOpeningRequest } from './openingPage'

test.each([
  { keyword: 'dress', drawsAtOnce: true },
  // A closer search follows, and until then nobody may read that there is nothing.
  { keyword: 'frock', drawsAtOnce: false },
])('a link that searches for "$keyword" has a page to begin with: $drawsAtOnce', async (search) => {
  const query = { keyword: search.keyword }
  await requestOpeningPage(query)
  expect(takeOpeningPage(query) !== undefined).toBe(search.drawsAtOnce)
  expect(takeOpeningRequest(query)).toBeDefined()
})
