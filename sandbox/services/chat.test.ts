/*
 * Asks the shopping assistant questions over HTTP and checks the products it offers. One sandbox
 * is started before the tests and closed after them; ask sends it a question and looks the
 * returned ids up in the sandbox's own world. Titles, categories and prices can thus be checked
 * against the source data, next to the documents as they were sent.
 */
import { startSandbox } from '../server'
import type { Product } from '../types'

let running: Awaited<ReturnType<typeof startSandbox>>
beforeAll(async () => {
  running = await startSandbox({ port: 0 })
})
afterAll(() => running.close())

async function ask(question: string) {
  const response = await fetch(`${running.sandbox.origin}/chat`, {
    method: 'POST',
    headers: { 'Ocp-Apim-Subscription-Key': 'sandbox-chat', 'Content-Type': 'application/json' },
    body: JSON.stringify({ question, chat_history: [] }),
  })
  const { products, follow_up: followUp, search_term: term } = await response.json()
  const found: Product[] = products.map(({ ProductID }: any) => running.sandbox.world.products.get(ProductID))
  // The service sends the term inside double quotes, which have to go before it can be searched
  // for or compared.
  return { documents: products, found, followUp, term: term.replaceAll('"', '') }
}

test('each suggestion has an answer, and "View All" finds at least as much', async () => {
  const prompts = [...running.sandbox.world.cms.values()].filter(({ id }) => id.startsWith('prompt/'))
  for (const { text } of prompts) {
    const { found, term } = await ask(text as string)
    const query = new URLSearchParams({ term, vectorizeTerm: '1' })
    const all = await fetch(`${running.sandbox.origin}/partner-api/search?${query}`, {
      headers: { 'Ocp-Apim-Subscription-Key': 'sandbox-partner', 'X-KVO-Source': 'app' },
    }).then((response) => response.json())
    // The prompt's text stands in both arrays so that a failure shows which prompt fell short.
    expect([text, found.length]).toEqual([text, 10])
    expect(all.value.slice(0, 10).map(({ ProductID }: any) => ProductID)).toEqual(found.map(({ id }) => id))
  }
})

test.each([
  ['What should I wear to a summer wedding?', /dress/i, 'women-dresses'],
  ['Find me a gift for a friend who loves to cook', /./, 'home-kitchen'],
  ['What goes well with wide jeans?', /blouse/i, 'women-tops'],
  ['Which brown boots go with jeans?', /boots/i, 'shoes'],
  ['A bag that fits a laptop and still looks good', /tote/i, 'women-bags'],
  ['Rain gear for a six-year-old', /rain|parka/i, 'kids'],
  ['a red dress', /dress$/i, 'women-dresses'],
])('%s', async (question, title, category) => {
  const { found } = await ask(question)
  for (const product of found) {
    expect(product.title).toMatch(title)
    expect(product.categories).toContain(category)
  }
})

// "Under" and "less than" leave the named price out, hence 199.99 for $200, while "80 dollars or
// less" and the ranges include their ends. "Over $300" starts a cent higher, at 300.01.
test.each([
  ['I need a warm coat under $200', 0, 199.99],
  ['a coat for less than 150 dollars', 0, 149.99],
  ['A coat, 80 dollars or less', 0, 80],
  ['coats between $100 and $1,200', 100, 1200],
  ['a coat over $300', 300.01, 9999],
  ['$100 to $200 for a coat', 100, 200],
])('%s', async (question, from, to) => {
  const { found } = await ask(question)
  expect(found).toHaveLength(10)
  for (const { price, categories } of found) {
    // A category that starts with kids is enough, even if it does not end in -coats.
    expect(categories.some((handle) => handle.endsWith('-coats') || handle.startsWith('kids'))).toBe(true)
    expect(price).toBeGreaterThanOrEqual(from)
    expect(price).toBeLessThanOrEqual(to)
  }
})

test('the color that was asked for is the one shown', async () => {
  const { documents } = await ask('Do you have grey boots?')
  expect(documents).toHaveLength(10)
  for (const { Images, Variants, color } of documents) {
    // The question says "grey" and the data "gray", so the two spellings have to meet.
    expect([color[0], Variants[0].Color]).toEqual(['gray', 'gray'])
    expect(Images[0]).toBe(Variants[0].Image)
  }
})

test('nothing is asked further when nothing was found', async () => {
  // With no match and no term understood, the question itself comes back as the term.
  expect(await ask('qwzx')).toEqual({ documents: [], found: [], followUp: '', term: 'qwzx' })
})
