/** The flat table of keys that are set for each build. */
export type NativeConfig = Record<string, string | undefined>
