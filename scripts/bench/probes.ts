import { execFileSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { browserPath, kBrowserArgs } from '../../e2e/browser.ts'
import { sandboxConfig } from '../../sandbox/config.ts'
import { startSandbox } from '../../sandbox/server.ts'
import type { Sandbox } from '../../sandbox/types.ts'

function bundle(name: string) {
  const folder = join(process.cwd(), '.cache/bench')
  const file = join(folder, `${name}.js`)
  mkdirSync(folder, { recursive: true })
  const entry = `scripts/bench/${name}Probe.ts`
  const options = ['--platform', 'web', '--dev', 'false', '--entry-file', entry, '--bundle-output', file]
  execFileSync('node_modules/.bin/expo', ['export:embed', ...options], { stdio: 'ignore' })
  return file
}

/** Runs `<name>Probe.ts`, which may use the app's own modules, on a page beside a sandbox. */
export async function withProbe<T>(
  name: string,
  work: (page: Page, sandbox: Sandbox) => Promise<T>,
): Promise<T> {
  const file = bundle(name)
  const { sandbox, close } = await startSandbox({ port: 0 })
  const browser = await chromium.launch({ executablePath: await browserPath(), args: kBrowserArgs })
  try {
    const page = await browser.newPage()
    await page.goto(`${sandbox.origin}/config.js`)
    const config = sandboxConfig(sandbox.port)
    await page.evaluate((keys) => Object.assign(globalThis, { corvaneConfig: keys }), config)
    await page.addScriptTag({ path: file })
    return await work(page, sandbox)
  } finally {
    await browser.close()
    await close()
  }
}
