import type { Agreed } from '@/types'
import { inServiceTime } from './inServiceTime'

/** Undefined while nobody knows the shopper's answer. */
let answer: boolean | undefined

/** Whether services may be told of the shopper: not before the answer is known, nor once consent is withdrawn. */
export const isTrackingAllowed = () => answer === true

/** Only then what services know of the shopper is to be forgotten: an answer that is missing is no refusal. */
export const isTrackingRefused = () => answer === false

export const allowTracking = (consent?: boolean) => {
  answer = consent
}

/** What is to be told of the shopper, or nothing when the shopper does not agree to that. */
export const ifAgreed = <T>(told: T | undefined): Agreed<T> | undefined =>
  isTrackingAllowed() ? (told as Agreed<T> | undefined) : undefined

/** Tells a service of the shopper, if there is something to tell and the shopper agrees to it. */
export async function tell<T>(told: T | undefined, service: (agreed: Agreed<T>) => Promise<unknown>) {
  const agreed = ifAgreed(told)
  if (agreed !== undefined) await inServiceTime(service(agreed))
}
