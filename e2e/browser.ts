import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import chromium from '@sparticuz/chromium'

/** Unpacks the browser from its npm package on first use and gives its path. */
export async function browserPath() {
  // The package takes any older browser that lies in the temporary folder, so it gets a folder of its own.
  const folder = join(process.cwd(), '.cache/browser')
  mkdirSync(folder, { recursive: true })
  process.env.TMPDIR = folder
  return chromium.executablePath()
}

/** Only this one: the package's own list switches off what keeps origins apart. */
export const kBrowserArgs = ['--no-sandbox']

export const kPhone = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  deviceScaleFactor: 2,
}
