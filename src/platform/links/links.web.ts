import { recordCall } from '../recorder'
import { onEvent } from '../recorder/live'
import type { LinkService } from './types'

const record = (call: string, ...args: unknown[]) => recordCall('links', call, ...args)

export const links: LinkService = {
  async setAttribution(allowed) {
    await record('setAttribution', allowed)
  },
  async setIdentity(customerNumber) {
    await record('setIdentity', customerNumber)
  },
  async logout() {
    await record('logout')
  },
  async logEvent(name, content, data) {
    await record('logEvent', name, content, data)
  },
  async createLink(content, properties, controlParameters) {
    const { at } = await record('createLink', content, properties, controlParameters)
    // Only the local server makes short addresses; elsewhere the long one does.
    return at ? `http://links.localhost:${location.port}/${at}` : controlParameters.$fallback_url
  },
  // In a browser the page's own address says what to open, so there is nothing to hand on either.
  getOpening: async () => ({}),
  forgetOpening: () => undefined,
  onLink: (listener) => onEvent('link', listener),
}
