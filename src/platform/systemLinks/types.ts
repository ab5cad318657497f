/** Links that the operating system hands to the app. */
export type SystemLinks = {
  getInitial(): Promise<string | null | undefined>
  /** Gives back what ends the listening. */
  listen(listener: (link: string) => void): () => void
}
