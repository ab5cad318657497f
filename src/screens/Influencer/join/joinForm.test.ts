import { InfluencerApiError } from '@/services/ambassador'
import { InfluencerSocialNames } from '@/types'
import type { SocialRow } from '../social'
import { joinRefusal, kEmptyRow, validateJoinForm } from './joinForm'

const { Facebook, Instagram } = InfluencerSocialNames

test.each<{ rows: SocialRow[]; errors: object }>([
  {
    rows: [
      { channel: Instagram, link: '' },
      { channel: '', link: 'abc' },
    ],
    errors: {
      'socialAccount.0.link': 'Username or URL is required',
      'socialAccount.1.channel': 'Channel is required',
    },
  },
  { rows: [{ channel: Instagram, link: ' ' }, kEmptyRow], errors: {} },
])('rows $rows give $errors', ({ rows, errors }) => {
  expect(validateJoinForm({ socialAccount: rows, termsOfUse: true })).toEqual(errors)
})

test.each([
  {
    message: 'invalid instagram and facebook handles',
    about: 'facebook',
    shown: 'facebook.com/username or username',
  },
  { message: 'invalid Instagram handle', about: undefined, shown: 'An error occurred while creating' },
  { message: 'invalid tiktok handle', about: undefined, shown: 'An error occurred while creating' },
])('the refusal "$message" shows "$shown"', ({ message, about, shown }) => {
  const rows = [Instagram, Facebook].map((channel) => ({ channel, link: 'a' }))
  const refusal = joinRefusal(new InfluencerApiError('createEnrollment', { message }), rows)
  expect(refusal).toEqual({ about, message: expect.stringContaining(shown) })
})
