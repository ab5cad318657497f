import { Config } from '@/config'
import { inTime } from '@/utils/async'

/** Gives up on an outside service that does not answer, so that it holds up nobody. */
export const inServiceTime = <T>(pending: Promise<T>): Promise<T> => inTime(pending, Config.defaultTimeout)
