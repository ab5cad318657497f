import { Config } from '@/config'
import { crash } from '@/platform/crash'
import { ErrorType, KvoError } from '@/types'
import { isRequestCanceled } from './http'

export function initCrashReporting() {
  const { name, version, buildNumber } = Config.manifest
  crash.start({
    dsn: Config.sentry.dsn,
    environment: Config.envName,
    release: `${name}@${version}`,
    dist: String(buildNumber),
    extras: { dato_environment: Config.datoCMS.environment },
  })
}

/** Some failures are answers: nobody needs to know of them, and asking again would change nothing. */
export const isFailure = (thrown: unknown, type = KvoError.ensureKvoError(thrown).type) =>
  !isRequestCanceled(thrown) && type !== ErrorType.IGNORED

/** Sends a failure to crash reporting, unless it is one that nobody needs to know about. */
export function reportError(thrown: unknown, type?: ErrorType) {
  if (!isFailure(thrown, type)) return
  const error = KvoError.ensureKvoError(thrown)
  const severity = type ?? error.type
  crash.report(error, {
    level: severity === ErrorType.FATAL ? 'fatal' : 'error',
    extras: error.extras,
  })
}

/** Reports each failure of work that ran side by side. */
export function reportAllSettledErrors(
  batchName: string,
  outcomes: (PromiseSettledResult<unknown> | undefined)[],
) {
  for (const outcome of outcomes) {
    if (outcome?.status === 'rejected' && outcome.reason && isFailure(outcome.reason)) {
      reportError(new KvoError(batchName, { cause: outcome.reason }))
    }
  }
}

/** A value from outside that does not have the form that was agreed on. */
export class EnvironmentTypeError extends KvoError {
  override name = 'EnvironmentTypeError'
  constructor(resource: string, where: string, message?: string) {
    super(`${resource} ${where}`, { message })
  }
}

export const isErrorLike = (value: unknown): value is { message: string } =>
  typeof (value as { message?: unknown } | undefined)?.message === 'string'
