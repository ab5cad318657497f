import type { SystemLinks } from './types'

/** A browser opens links by loading the page: its address is the link. */
export const systemLinks: SystemLinks = {
  getInitial: async () => location.pathname + location.search,
  listen: () => () => undefined,
}
