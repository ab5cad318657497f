export type HardwareBack = {
  /** The listener added last is asked first; one that answers true ends the round. Gives the way to remove it. */
  listen(onBack: () => boolean): () => void
  /** A layer over the app has opened and is to be closed first. Gives the function to call when it has gone. */
  addLayer(close: () => void): () => void
  /** Closes the app. */
  exitApp(): void
}
