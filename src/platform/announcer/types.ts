export type Announcer = {
  /** Reads a text out to who listens to the screen. */
  say(text: string): void
  /** How long (ms) a message stays that goes by itself after that time: some shoppers have asked for more. */
  askTimeToRead(usual: number): Promise<number>
}
