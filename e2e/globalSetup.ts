import { browserPath } from './browser.ts'

/** Unpacks the browser before the workers start: two at once would find each other's half of it. */
export default async () => {
  await browserPath()
}
