import { recordCall } from '../recorder'
import { type CrashReporter, type CrashSettings, kIgnoredErrors } from './types'

let settings: CrashSettings | undefined

export const crash: CrashReporter = {
  start(given) {
    settings = given
  },
  report({ name, message }, { level, extras }) {
    if (!settings || kIgnoredErrors.test(message)) return
    const { release, environment } = settings
    // A report that cannot be sent is lost, as with any crash reporter.
    recordCall('crash', 'report', {
      level,
      name,
      message,
      release,
      environment,
      extras: { ...settings.extras, ...extras },
    }).catch(() => undefined)
  },
}
