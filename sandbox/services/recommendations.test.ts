/*
 * Talks to the recommendations service in GraphQL, as a visitor who views pages and products.
 * `visit` records an event and reads the slots of the front page in the same mutation, so the
 * answer already reflects that event. Histories and fixed slots live in the sandbox and are reset
 * before each test.
 */
import { sandboxControl } from '../../test/control'
import { startSandbox } from '../server'

let running: Awaited<ReturnType<typeof startSandbox>>
let control: ReturnType<typeof sandboxControl>

beforeAll(async () => {
  running = await startSandbox({ port: 0 })
  control = sandboxControl(running.sandbox.origin)
})
beforeEach(() => control.reset())
afterAll(() => running.close())

async function send(query: string, variables: object = {}, token = 'sandbox-recommendations') {
  const response = await fetch(`${running.sandbox.origin}/recommendations/v1/graphql`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Basic ${btoa(`:${token}`)}` },
    body: JSON.stringify({ query, variables }),
  })
  return { status: response.status, ...(await response.json()) }
}

type Slot = { resultId: string; resultTitle: string; primary: { productId: string }[] }

const kVisit = `mutation visit($id: String!, $event: InputEvent!, $slots: [String], $by: LookupParams = BY_CID) {
  updateSession(by: $by, id: $id, params: { event: $event }) {
    pages { forFrontPage(params: { slotIds: $slots }) { resultId resultTitle primary { productId } } }
  }
}`

async function visit(id: string, target: string, slots?: string[], more: object = {}): Promise<Slot[]> {
  // A target that begins with a digit is sent as a product, anything else as a page. `isPreview`
  // is not declared in the mutation, so each visit also relies on extra variables being ignored.
  const event = { type: /^\d/.test(target) ? 'VIEWED_PRODUCT' : 'VIEWED_PAGE', target }
  const { data, errors } = await send(kVisit, { id, event, slots, isPreview: false, ...more })
  if (errors) throw new Error(errors[0].message)
  return data.updateSession.pages.forFrontPage
}

const forYou = 'app-frontpage-nosto-1'
const trending = 'app-frontpage-nosto-2'
const viewed = 'app-searchpage-nosto-4'

test('every slot of a page is filled, in the order asked for', async () => {
  const slots = await visit('unknown', 'corvane://', [trending, forYou, viewed, 'no-such-slot'])
  // The slot of viewed products drops out because this visitor has viewed none, and the unknown
  // slot id is skipped without an error.
  expect(slots.map(({ resultId }) => resultId)).toEqual([trending, forYou])
  expect(slots.map(({ primary }) => primary.length)).toEqual([12, 12])
})

test('a customer takes what was viewed as a guest along', async () => {
  await visit('guest', '101')
  await visit('guest', '104')
  const attach = (customerReference: string) =>
    send(
      `mutation attach($customer: InputCustomerInfoEntity!) {
        updateCustomer(by: BY_CID, id: "guest", customer: $customer)
      }`,
      { customer: { customerReference } },
    )
  // No customer has the number 1, so nothing is attached.
  expect((await attach('1')).data).toEqual({ updateCustomer: false })
  expect((await attach('7001')).data).toEqual({ updateCustomer: true })
  // Looked up by customer number, the guest's history appears with the latest product first.
  expect(await visit('7001', 'corvane://shop', [viewed], { by: 'BY_REF' })).toMatchObject([
    { primary: [{ productId: '104' }, { productId: '101' }] },
  ])
})

test('tests fix what a slot shows and where', async () => {
  await control.data({
    recommendations: [
      { id: forYou, title: 'Bags', products: [110, 104], position: 1 },
      { id: trending, products: [] },
      { id: 'frontpage-nosto-3', position: 0 },
    ],
  })
  const slots = await visit('guest', 'corvane://', [
    forYou,
    trending,
    'frontpage-nosto-3',
    'app-frontpage-nosto-4',
  ])
  // Position 0 comes first and 1 second, whatever the order asked for; the slot with an empty
  // product list vanishes.
  expect(slots.map(({ resultTitle }) => resultTitle)).toEqual(['Just In', 'Bags', 'After Dark'])
  expect(slots[1]?.primary).toEqual([{ productId: '110' }, { productId: '104' }])
})

test('a wrong token or product is refused', async () => {
  expect(await send('{ ping }', {}, 'wrong')).toMatchObject({ status: 401 })
  // `10x` begins with a digit, so it is sent as a product and reaches the check of the number.
  await expect(visit('guest', '10x')).rejects.toThrow('"10x" is not the number of a product')
})
