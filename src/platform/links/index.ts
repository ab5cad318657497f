export { links } from './links'
export type { LinkContent, LinkEventData, LinkEventName, LinkParameters } from './types'
