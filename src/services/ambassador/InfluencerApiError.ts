import { KvoError } from '@/types'

export class InfluencerApiError extends KvoError {
  override name = 'InfluencerApiError'
}
