/*
 * Gives failures of the partner service a class that `instanceof` can recognise.
 */
import { KvoError } from '@/types'

export class PartnerAPIError extends KvoError {
  override name = 'PartnerAPIError'
}
