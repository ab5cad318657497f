/**
 * Paging defaults: page 1 with 25 entries.
 */
export const kDefaultPage = 1
export const kDefaultPageLimit = 25
