/** Links that the operating system hands to the app. */
export type SystemLinks = {
  /** What a browser's address bar says, which is known at once. */
  pageAddress?: string
  getInitial(): Promise<string | null | undefined>
  /** Gives back what ends the listening. */
  listen(listener: (link: string) => void): () => void
}
