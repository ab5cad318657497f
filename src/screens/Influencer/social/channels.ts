import { type TxKey, translate } from '@/i18n'
import { InfluencerSocialNames } from '@/types'
import { upperFirst } from '@/utils/text'
import { isRequired } from '@/utils/validation'

/** An account as a form holds it: the channel is empty until one is chosen. */
export type SocialRow = { channel: InfluencerSocialNames | ''; link: string }

export const SocialMediaOptions = Object.values(InfluencerSocialNames).map((value) => ({
  value,
  label: upperFirst(value),
}))

const KvoBaSocialChannels: Record<InfluencerSocialNames, { url: string; handleExample: string }> = {
  instagram: { url: 'instagram.com', handleExample: 'handle' },
  facebook: { url: 'facebook.com', handleExample: 'username' },
  tiktok: { url: 'tiktok.com', handleExample: '@username' },
  youtube: { url: 'youtube.com', handleExample: '@username' },
  pinterest: { url: 'pinterest.com', handleExample: 'username' },
  snapchat: { url: 'snapchat.com/add', handleExample: 'username' },
  twitter: { url: 'twitter.com', handleExample: 'username' },
}

/** One account to a channel: what others have taken is not offered, but a row keeps its own choice. */
export const availableOptions = (current: SocialRow['channel'], accounts: SocialRow[]) =>
  SocialMediaOptions.filter(
    ({ value }) => value === current || !accounts.some(({ channel }) => channel === value),
  )

/** Shown when the service refuses an account. */
export const channelMessage = (channel: InfluencerSocialNames) =>
  translate('influencer.social.APIchannelError', KvoBaSocialChannels[channel])

const required = (title: TxKey) => isRequired(`${translate(title)} ${translate('errors.required')}`)

/** Whether a link is a good one, the service alone decides. */
export const validateSocialRow = ({ channel, link }: SocialRow) => ({
  channel: required('influencer.joinNow.form.inputTitles.channel')(channel),
  link: required('influencer.joinNow.form.inputTitles.usernameOrUrl')(link),
})
