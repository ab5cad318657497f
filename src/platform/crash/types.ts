export type CrashSettings = {
  dsn: string
  environment: string
  release: string
  dist: string
  /** Attached to every report. */
  extras: Record<string, unknown>
}

export type CrashReport = { level: 'error' | 'fatal'; extras: Record<string, unknown> }

export type CrashReporter = {
  start(settings: CrashSettings): void
  report(error: Error, report: CrashReport): void
}

/** Broken connections say nothing about the app. */
export const kIgnoredErrors = /network error/i
