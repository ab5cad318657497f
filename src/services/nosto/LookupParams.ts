/** The kinds of ids that a visitor is known by: one that the service gave out, or the customer's own. */
export const LookupParams = { ByCid: 'BY_CID', ByRef: 'BY_REF' } as const
export type LookupParams = (typeof LookupParams)[keyof typeof LookupParams]
