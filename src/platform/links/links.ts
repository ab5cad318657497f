import branch, { BranchEvent } from 'react-native-branch'
import { protectedStorage } from '../storage'
import type { LinkContent, LinkEventData, LinkEventName, LinkParameters, LinkService } from './types'

type NativeContent = Awaited<ReturnType<typeof branch.createBranchUniversalObject>>

/** The native half keeps each content object until it is released. */
async function withContent<T>(content: LinkContent, use: (content: NativeContent) => Promise<T>) {
  const { canonicalIdentifier, ...options } = content
  const native = await branch.createBranchUniversalObject(canonicalIdentifier, options)
  try {
    return await use(native)
  } finally {
    native.release()
  }
}

/** The native half reads every custom value as a text. */
const nativeData = ({ customData = {}, ...data }: LinkEventData = {}) => ({
  ...data,
  customData: Object.fromEntries(Object.entries(customData).map(([key, value]) => [key, String(value)])),
})

const listeners = new Set<(parameters: LinkParameters) => void>()
let opening: Promise<LinkParameters> | undefined
let tellOpening: ((parameters: LinkParameters) => void) | undefined

const expectOpening = () =>
  new Promise<LinkParameters>((resolve) => {
    tellOpening = resolve
  })

/** Kept where no backup takes it to an installation whose service has not been told. */
const kIsTold = 'linkAttribution'
let endWait = () => {}
const answer = new Promise<void>((resolve) => {
  endWait = resolve
})

/**
 * The service recognizes every device until it is told not to, and remembers that. Its native half waits for the first
 * listener (`plugins/androidLinks.js`), and at the very first start the listener waits for the shopper's answer.
 */
async function awaitFirstAnswer() {
  const isTold = await protectedStorage.get(kIsTold).catch(() => null)
  if (!isTold) await answer
}

/** The first event tells how the app was opened. What the service has stored may be of an earlier start. */
function listen() {
  const first = expectOpening()
  awaitFirstAnswer().then(() =>
    branch.subscribe(({ error, params }) => {
      const parameters = (!error && params) || {}
      if (tellOpening) tellOpening(parameters)
      else for (const listener of listeners) listener(parameters)
      tellOpening = undefined
    }),
  )
  return first
}

export const links: LinkService = {
  async setAttribution(allowed) {
    branch.setConsumerProtectionAttributionLevel(allowed ? 'FULL' : 'NONE')
    endWait()
    await protectedStorage.set(kIsTold, 'true')
  },
  setIdentity: async (customerNumber) => branch.setIdentity(customerNumber),
  logout: async () => branch.logout(),
  async logEvent(event, content, data) {
    const name: LinkEventName = event
    const log = (about?: NativeContent) =>
      new BranchEvent(BranchEvent[name], about, nativeData(data)).logEvent()
    await (content ? withContent(content, log) : log())
  },
  createLink: (content, properties, controlParameters) =>
    withContent(content, async (native) => {
      const { url } = await native.generateShortUrl(properties, controlParameters)
      return url
    }),
  getOpening() {
    opening ??= listen()
    return opening
  },
  forgetOpening() {
    opening &&= expectOpening()
  },
  onLink(listener) {
    opening ??= listen()
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}
