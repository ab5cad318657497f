/** A browser's photos are no files. */
export const discardFile = (_address: string) => undefined
