export type HardwareBack = {
  /** The listener added last is asked first; one that answers true ends the round. Gives the way to remove it. */
  listen(onBack: () => boolean): () => void
  /** Closes the app. */
  exitApp(): void
}
