import type { Agreed } from '@/types'

export type FlagContext =
  | { kind: 'device'; key: string }
  | { kind: 'multi'; user: { kind: 'user'; key: Agreed<string> }; device: { kind: 'device'; key: string } }

export type FlagClient = {
  /** Tells whom the flags are for. Resolves when the service has answered. */
  identify(context: FlagContext): Promise<void>
  /** The flag's value, or the fallback as long as the service has given none. */
  isOn(key: string, fallback: boolean): boolean
  /** Calls the listener after each change of flags. Gives back what ends it. */
  onChange(listener: () => void): () => void
  /** Reports an event by which the service measures the effect of a flag. */
  track(event: Agreed<string>, data?: Record<string, unknown>, value?: number): Promise<void>
  /** Ends the connection to the service, until the next `identify`. */
  close(): Promise<void>
}

/** Without a key all flags keep their fallbacks. */
export type CreateFlagClient = (settings: { mobileKey: string; version: string }) => FlagClient
