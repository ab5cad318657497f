import { execFileSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { browserPath, kBrowserArgs } from '../../e2e/browser.ts'
import { sandboxConfig } from '../../sandbox/config.ts'
import { startSandbox } from '../../sandbox/server.ts'
import type { Sandbox } from '../../sandbox/types.ts'

/** Builds one of the files beside this one for the browser. */
export function bundle(entry: string, file: string) {
  mkdirSync(dirname(file), { recursive: true })
  const options = ['--platform', 'web', '--dev', 'false', '--minify', 'true']
  const paths = [
    '--entry-file',
    `scripts/bench/${entry}`,
    '--bundle-output',
    file,
    '--assets-dest',
    dirname(file),
  ]
  execFileSync('node_modules/.bin/expo', ['export:embed', ...options, ...paths], { stdio: 'ignore' })
  return file
}

/** Runs `<name>Probe.ts`, which may use the app's own modules, on a page beside a sandbox. */
export async function withProbe<T>(
  name: string,
  work: (page: Page, sandbox: Sandbox) => Promise<T>,
): Promise<T> {
  const file = bundle(`${name}Probe.ts`, join(process.cwd(), `.cache/bench/${name}.js`))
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
