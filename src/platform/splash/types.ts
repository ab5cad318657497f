/** The picture that covers the app while it starts. */
export type Splash = {
  /** Leaves it up until `hide` is called. */
  keep(): void
  hide(): void
}
