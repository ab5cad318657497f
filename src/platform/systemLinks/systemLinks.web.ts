import type { SystemLinks } from './types'

const pageAddress = location.pathname + location.search

/** A browser opens links by loading the page: its address is the link. */
export const systemLinks: SystemLinks = {
  pageAddress,
  getInitial: async () => pageAddress,
  listen: () => () => undefined,
}
