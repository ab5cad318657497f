import { test as base, type CDPSession } from '@playwright/test'
import { startSandbox } from '../sandbox/server.ts'
import { sandboxControl } from '../test/control.ts'
import { kMissingInHermes } from '../test/hermes.ts'
import { browserPath, kBrowserArgs } from './browser.ts'
import { stretchLimit } from './shopper.ts'

export { expect } from '@playwright/test'

type ForTest = { sandbox: ReturnType<typeof sandboxControl>; devTools: CDPSession }
type ForWorker = { server: Awaited<ReturnType<typeof startSandbox>> }

export const kTestBrowserArgs = [
  ...kBrowserArgs,
  // A test runs the app once and briefly: it would end before optimized code and fresh processes had paid off.
  '--js-flags=--no-maglev --no-turbofan',
  '--renderer-process-limit=1',
  '--use-fake-ui-for-media-stream',
  '--use-fake-device-for-media-stream',
]

/** Each worker has a sandbox of its own that serves the built app; each test finds it as at the start. */
export const test = base.extend<ForTest, ForWorker>({
  launchOptions: [
    async ({ browserName: _ }, provide) => {
      await provide({ executablePath: await browserPath(), args: kTestBrowserArgs })
    },
    { scope: 'worker' },
  ],
  server: [
    async ({ browserName: _ }, provide) => {
      const server = await startSandbox({ port: 0, webRoot: process.env.WEB_ROOT ?? 'dist/web' })
      await provide(server)
      await server.close()
    },
    { scope: 'worker' },
  ],
  // The app and its libraries get no more here than on a phone.
  context: async ({ context }, provide) => {
    await context.addInitScript(kMissingInHermes.map((path) => `delete ${path}`).join(';'))
    await stretchLimit(context, 15_000) // for an answer
    await provide(context)
    await context.clearPermissions()
  },
  // The page goes on into the next test, which must not find what was set here.
  devTools: async ({ context, page }, provide) => {
    const session = await context.newCDPSession(page)
    await provide(session)
    await session.detach()
  },
  baseURL: ({ server }, provide) => provide(server.sandbox.origin),
  sandbox: [
    async ({ baseURL }, provide) => {
      const control = sandboxControl(baseURL!)
      await control.reset()
      await provide(control)
    },
    { auto: true },
  ],
})
