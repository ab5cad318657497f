import type { FormErrors, FormRefusal } from '@/components/forms'
import { translate } from '@/i18n'
import { InfluencerApiError } from '@/services/ambassador'
import type { SocialLink } from '@/types'
import { channelMessage, SocialMediaOptions, type SocialRow, validateSocialRow } from '../social'

export type JoinValues = { socialAccount: SocialRow[]; termsOfUse: boolean }

export const kEmptyRow: SocialRow = { channel: '', link: '' }
export const joinNowFormInitialValues: JoinValues = { socialAccount: [kEmptyRow], termsOfUse: false }

export const completeRows = (rows: SocialRow[]) =>
  rows.filter((row): row is SocialLink => Boolean(row.channel && row.link))

/** One complete row is enough: the others are then left out without a word. */
export function validateJoinForm({ socialAccount, termsOfUse }: JoinValues) {
  const errors: FormErrors<JoinValues> = {}
  if (!termsOfUse) errors.termsOfUse = translate('influencer.joinNow.form.error.terms')
  if (completeRows(socialAccount).length > 0) return errors
  socialAccount.forEach((row, index) => {
    const { channel, link } = validateSocialRow(row)
    errors[`socialAccount.${index}.channel`] = channel
    errors[`socialAccount.${index}.link`] = link
  })
  return errors
}

/** The service names the channel whose account it refuses somewhere in its message. */
export function joinRefusal(failure: unknown, rows: SocialRow[]): FormRefusal {
  const message = failure instanceof InfluencerApiError ? failure.message : ''
  const named = SocialMediaOptions.find(({ value }) => message.includes(value))?.value
  return named && rows.some(({ channel }) => channel === named)
    ? { message: channelMessage(named), about: named }
    : { message: translate('influencer.joinNow.form.error.APIerror') }
}
