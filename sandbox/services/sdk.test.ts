/*
 * Starts one sandbox for all the tests and checks its /sdk addresses over real HTTP. A test brings
 * data in through the control object, or posts a frame request, and compares what comes back. The
 * sandbox is not reset in between, so flags from an earlier test are still there in a later one.
 */
import { sandboxControl } from '../../test/control'
import { startSandbox } from '../server'

let running: Awaited<ReturnType<typeof startSandbox>>
let control: ReturnType<typeof sandboxControl>

beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the origin is known only once the server runs.
  running = await startSandbox({ port: 0 })
  control = sandboxControl(running.sandbox.origin)
})
afterAll(() => running.close())

const ask = (path: string, init?: RequestInit) => fetch(`${running.sandbox.origin}/sdk${path}`, init)

test('the state names only flags with a value', async () => {
  await control.data({
    flags: [
      { id: 'on', value: true },
      { id: 'off', value: false },
      { id: 'unset', value: null },
    ],
    appStore: [{ id: 'android', needsUpdate: true }],
  })
  expect(await (await ask('/state')).json()).toEqual({
    flags: { on: true, off: false },
    consents: { C0004: 1 },
    store: { needsUpdate: true, url: `${running.sandbox.site('store')}/` },
  })
})

test('running apps hear of flags, consents, links and messages', async () => {
  // The stream is opened before any data is sent, since the list below expects the first change as
  // its first event.
  const reader = (await ask('/events')).body!.pipeThrough(new TextDecoderStream()).getReader()
  await control.data({ consents: [{ id: 'C0004', granted: false }] })
  await control.data({ flags: [{ id: 'late', value: true }] })
  await control.data({ links: [{ id: 'mail', parameters: { $deeplink_path: 'product/101' } }] })
  await control.data({
    products: [{ id: 104, stock: 3 }],
    pushes: [{ id: 'sale', deepLink: 'corvane://deals' }],
  })

  let text = ''
  // A chunk may hold part of an event or several, so text is gathered until the last expected
  // address has come.
  while (!text.includes('corvane://deals')) text += (await reader.read()).value
  await reader.cancel()

  const events = text
    .trim()
    .split('\n\n')
    .map((event) => /^event: (\w+)\ndata: (.+)$/.exec(event)!)
    .map(([, name, data]) => [name, JSON.parse(data!)])
  // The new stock of product 104 makes no event, so only four are expected.
  expect(events).toEqual([
    ['consents', { C0004: 0 }],
    ['flags', expect.objectContaining({ late: true })],
    ['link', { '+clicked_branch_link': true, $deeplink_path: 'product/101' }],
    ['push', { deepLink: 'corvane://deals' }],
  ])
})

test('a frame gets an address with a ticket in place of headers', async () => {
  const page = `${running.sandbox.site('checkout')}/checkouts/1`
  const response = await ask('/frame', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ url: page, method: 'GET', headers: { 'X-Token': 'secret' } }),
  })
  const { url } = await response.json()
  expect(url).toMatch(`${page}?`)
  expect(url).not.toContain('secret')
  // Nothing has opened the frame yet, so its ticket still waits here.
  expect([...running.sandbox.tickets.values()]).toEqual([
    { method: 'GET', headers: { 'X-Token': 'secret' }, body: null },
  ])
})
