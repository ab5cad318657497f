import branch, { BranchEvent } from 'react-native-branch'
import type { LinkContent, LinkEventData, LinkParameters, LinkService } from './types'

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

/** The first event tells how the app was opened. What the service has stored may be of an earlier start. */
const listen = () =>
  new Promise<LinkParameters>((resolve) => {
    let isOpen = false
    branch.subscribe(({ error, params }) => {
      const parameters = (!error && params) || {}
      if (isOpen) for (const listener of listeners) listener(parameters)
      isOpen = true
      resolve(parameters)
    })
  })

export const links: LinkService = {
  setIdentity: async (customerNumber) => branch.setIdentity(customerNumber),
  logout: async () => branch.logout(),
  async logEvent(name, content, data) {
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
  onLink(listener) {
    opening ??= listen()
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}
