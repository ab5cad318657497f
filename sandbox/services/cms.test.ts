/*
 * Runs the app's own GraphQL documents against the sandbox's content service, and checks its
 * refusals and its handling of edited records. The documents are read once and split into queries
 * and fragments, from which documentOf puts together a request that ask then sends. One sandbox
 * serves the whole run, while its control resets it before each test.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { sandboxControl } from '../../test/control'
import { startSandbox } from '../server'

let running: Awaited<ReturnType<typeof startSandbox>>
let control: ReturnType<typeof sandboxControl>

beforeAll(async () => {
  running = await startSandbox({ port: 0 })
  control = sandboxControl(running.sandbox.origin)
})
// Without the reset, edited records would leak into later tests, and the count of logged requests
// would include earlier ones.
beforeEach(() => control.reset())
afterAll(() => running.close())

/**
 * The path starts at the working directory, so the tests have to be run from the project's root.
 */
const text = readFileSync(join(process.cwd(), 'src/services/dato/sdk/documents.graphql'), 'utf8')
/**
 * The lookahead splits in front of a keyword without consuming it, so each later piece still
 * begins with "fragment " or "query ", which the filters below rely on.
 */
const definitions = text.split(/\n(?=fragment |query )/)
const nameOf = (definition: string) => /^(?:query|fragment) (\w+)/.exec(definition)?.[1] ?? ''
const fragments = definitions.filter((definition) => definition.startsWith('fragment '))
const queries = definitions.filter((definition) => definition.startsWith('query '))

function documentOf(name: string) {
  const query = queries.find((definition) => nameOf(definition) === name)!
  // GraphQL refuses a document with unused fragments, so only those the query spreads are added.
  // The line break after the name keeps `...Image` from also matching `...ImageWide`. Only the
  // query's own text is searched, not that of the fragments.
  return [query, ...fragments.filter((fragment) => query.includes(`...${nameOf(fragment)}\n`))].join('\n')
}

/**
 * Headers given by a test are spread last and so replace the valid ones, which is how a single
 * wrong header is tried.
 */
async function ask(query: string, variables: object = {}, headers: Record<string, string> = {}) {
  const response = await fetch(`${running.sandbox.origin}/cms`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      Authorization: 'sandbox-cms',
      'X-Exclude-Invalid': 'true',
      'X-Environment': 'sandbox',
      ...headers,
    },
    body: JSON.stringify({ query, variables }),
  })
  return { status: response.status, ...(await response.json()) }
}

/**
 * Keyed by query name; a query without an entry here is sent with no variables.
 */
const variables: Record<string, object> = {
  HomeScreen: { brandCardWidth: 196.5, promoCardWidth: 393 },
  Collections: { collectionCardAspect: '7:10', collectionCardWidth: 196.5 },
  LandingPage: { id: 'summer', screenWidth: 393 },
  Storefront: { storefrontId: 'store-acme', bannerWidth: 196.5 },
  Vendor: { vendorId: 'Acme' },
}

test.each(queries.map(nameOf))('%s finds content', async (name) => {
  const { data, errors } = await ask(documentOf(name), variables[name])
  expect(errors).toBeUndefined()
  expect(Object.values(data)).not.toContain(null)
  expect(await control.requests('cms', name)).toHaveLength(1)
})

test('pictures carry what was asked for in their address', async () => {
  const { data } = await ask(documentOf('Collections'), variables.Collections)
  const { collections } = data.collectionScreen
  // The colon of 7:10 arrives encoded as %3A, and the parameters stand in alphabetical order.
  expect(collections[0].image.url).toMatch(/\.jpg\?ar=7%3A10&auto=format&w=196\.5$/)
  const ids = collections.map(({ id }: { id: string }) => id)
  expect(new Set(ids).size).toBe(ids.length)
})

// The cases are, in order: an unknown field, broken syntax, a required variable left out, a text
// where a number belongs, and a variable the query does not declare.
test.each([
  { query: '{ homeScreen { title } }', message: 'Cannot query field "title"' },
  { query: '{ homeScreen', message: 'Syntax Error' },
  { query: documentOf('LandingPage'), message: 'Variable "$id"' },
  { query: documentOf('HomeScreen'), variables: { promoCardWidth: '393' }, message: '"393" is not a number' },
  { query: documentOf('AppConfig'), variables: { id: 1 }, message: 'Unknown variable "$id"' },
])('a wrong document is refused: $message', async ({ query, variables, message }) => {
  const { data, errors } = await ask(query, variables)
  expect(data).toBeUndefined()
  expect(errors[0].message).toContain(message)
})

test.each(['Authorization', 'X-Exclude-Invalid', 'X-Environment'])('%s is required', async (header) => {
  expect(await ask('{ appConfig { id } }', {}, { [header]: 'wrong' })).toMatchObject({
    status: 401,
    message: expect.stringContaining(header),
  })
})

test('editors change records while the app is out', async () => {
  // A change is merged into its record by field: homeScreen gets a new promoCarousel here, and its
  // brandCarousel is still expected to hold 8 items below.
  await control.data({
    cms: [
      { id: 'homeScreen', promoCarousel: [{ title: 'Sale', image: 'a red dress', customLink: '/deals' }] },
      { id: 'landingPage/new', blocks: [{ __typename: 'LpBannerRecord', title: 'Hello' }] },
      { id: 'quiz', removed: true },
      { id: 'prompt/99', text: 'What is new?' },
    ],
  })
  const home = await ask(documentOf('HomeScreen'))
  // The new carousel item was given no id, yet the answer must have one.
  expect(home.data.homeScreen.promoCarousel).toMatchObject([{ id: expect.any(String), customLink: '/deals' }])
  expect(home.data.homeScreen.brandCarousel).toHaveLength(8)
  const picture = await fetch(home.data.homeScreen.promoCarousel[0].image.url)
  expect(picture.headers.get('content-type')).toBe('image/jpeg')

  const page = await ask(documentOf('LandingPage'), { id: 'new' })
  expect(page.data.landingPage).toMatchObject({
    landingId: 'new',
    blocks: [{ __typename: 'LpBannerRecord', title: 'Hello' }],
  })
  expect((await ask(documentOf('Quiz'))).data).toEqual({ quiz: null })
  const prompts = (await ask(documentOf('ShoppingAssistant'))).data.allShoppingAssistantPrompts
  expect(prompts).toHaveLength(10)
  // The prompt has no date, so having come last makes it the newest.
  expect(prompts[0].text).toBe('What is new?')
})
