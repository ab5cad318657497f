import { useState } from 'react'
import { View } from 'react-native'
import { Button, WriteFailure } from '@/components'
import { useForm } from '@/components/forms'
import type { SocialLink } from '@/types'
import { TextAction } from '../parts'
import { availableOptions, channelMessage, type SocialRow, validateSocialRow } from './channels'
import { SocialFields } from './SocialFields'
import { $social } from './styles'
import type { SocialActions } from './useSocialLinks'

type Props = {
  /** The account to change; without it the form adds one. */
  social?: SocialLink
  accounts: SocialLink[]
  actions: SocialActions
  /** The only form of a member without accounts: it cannot be closed, and shows its buttons once it is used. */
  firstSocial?: boolean
  /** Saved, or given up */
  onClose: () => void
}

export function EditSocialForm({ social, accounts, actions, firstSocial, onClose }: Props) {
  const start: SocialRow = social ?? { channel: '', link: '' }
  const [isInUse, setIsInUse] = useState(false)
  const form = useForm({
    initialValues: start,
    validate: validateSocialRow,
    onSubmit: (values) => actions.updateSocialLink(values as SocialLink, onClose),
  })
  const { channel, link } = form.values
  const { failure } = actions
  const isBusy = actions.isBusy(channel)
  const isUnchanged = channel === start.channel && link === start.link

  const setFormField = (name: string, value: unknown) => {
    if (name === 'link' && value) setIsInUse(true)
    actions.resetError()
    form.setField(name, value)
  }
  const empty = () => {
    setIsInUse(false)
    setFormField('link', '')
  }

  return (
    <View style={$social.form}>
      <SocialFields
        channel={{ ...form.field('channel'), onChangeField: setFormField }}
        link={{ ...form.field('link'), onChangeField: setFormField }}
        options={availableOptions(start.channel, accounts)}
        disableDropdown={Boolean(social)}
      />
      {(isInUse || !firstSocial) && (
        <View style={$social.actions}>
          <Button
            tx="influencer.social.save"
            disabled={!form.isValid || isBusy || isUnchanged}
            loading={isBusy}
            style={$social.save}
            onPress={form.submit}
          />
          <TextAction type="bodySm" tx="influencer.social.cancel" onPress={firstSocial ? empty : onClose} />
        </View>
      )}
      {failure?.kind === 'update' && failure.channel === channel && (
        <WriteFailure text={failure.isRefused ? channelMessage(failure.channel) : undefined} />
      )}
    </View>
  )
}
