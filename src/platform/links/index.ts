export { links } from './links'
export type { LinkContent, LinkEventData, LinkParameters } from './types'
