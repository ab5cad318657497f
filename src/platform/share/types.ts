export type SharedContent = { title?: string; url: string }

/** Opens the system's share sheet. Closing it without sharing is no failure. */
export type Share = (content: SharedContent) => Promise<void>
