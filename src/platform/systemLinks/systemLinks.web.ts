import type { SystemLinks } from './types'

/** A browser opens links by loading the page, whose address the navigation reads itself. */
export const systemLinks: SystemLinks = { getInitial: async () => null, listen: () => () => undefined }
