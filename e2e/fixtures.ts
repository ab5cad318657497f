import { test as base } from '@playwright/test'
import { startSandbox } from '../sandbox/server.ts'
import { sandboxControl } from '../test/control.ts'
import { kMissingInHermes } from '../test/hermes.ts'
import { browserPath, kBrowserArgs } from './browser.ts'
import { stretchLimit } from './shopper.ts'

export { expect } from '@playwright/test'

type ForTest = { sandbox: ReturnType<typeof sandboxControl> }
type ForWorker = { server: Awaited<ReturnType<typeof startSandbox>> }

/** Each worker has a sandbox of its own that serves the built app; each test finds it as at the start. */
export const test = base.extend<ForTest, ForWorker>({
  launchOptions: [
    async ({ browserName: _ }, provide) => {
      await provide({ executablePath: await browserPath(), args: kBrowserArgs })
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
