import { addressOpener } from '@/platform/addressOpener'
import { KvoError, type LoyaltyStaticConfig } from '@/types'

/** Shows the survey outside the app. Its page tells the service who has answered. */
export async function openSurvey(config: LoyaltyStaticConfig['surveyConfig'], memberId: string) {
  if (!config) throw new KvoError('openSurvey', { message: 'No survey is configured' })
  const { link, userIdParam, sourceParam } = config
  const member = `${encodeURIComponent(userIdParam)}=${encodeURIComponent(memberId)}`
  const source = `${encodeURIComponent(sourceParam)}=app`
  await addressOpener.open(`${link}${link.includes('?') ? '&' : '?'}${member}&${source}`)
}
