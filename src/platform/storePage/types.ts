export type StoreAnswer = {
  /** Whether the store offers a newer version than the installed one. */
  needsUpdate: boolean
  /** The app's page in the store. */
  url: string
}

export type StorePage = { lookUp(): Promise<StoreAnswer> }
