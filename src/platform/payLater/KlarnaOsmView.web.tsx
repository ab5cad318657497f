import type { KlarnaOsmView as OsmView } from './types'

/** The service's message for apps exists on phones alone. */
export const KlarnaOsmView: OsmView = () => null
