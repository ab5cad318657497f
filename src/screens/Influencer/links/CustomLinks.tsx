import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, CopyButton, FormTextInput, InlineLink, Text } from '@/components'
import { translate } from '@/i18n'
import type { Member } from '@/services/ambassador'
import { colors, spacing, textStyle } from '@/theme'
import type { InfluencerEnrollment } from '@/types'
import { $program, Heading, InfoButton, Section } from '../parts'
import { useInfluencerCustomLink } from './useInfluencerCustomLink'

type Props = { member: Member; enrollmentData: InfluencerEnrollment }

export function CustomLinks({ member, enrollmentData: { homepageLink } }: Props) {
  const [link, setLink] = useState('')
  const { customLink, loading, hasKnownError, hasUnknownError, createCustomLink } = useInfluencerCustomLink(
    member,
    link,
  )
  const shortLink = loading || hasKnownError || hasUnknownError ? undefined : customLink?.shortLink
  return (
    <Section>
      <Heading tx="influencer.customLinks.title" />
      {homepageLink ? <HomepageLink link={homepageLink} /> : null}
      <View style={$customLinks.group}>
        <Text type="bodyMedium" tx="influencer.customLinks.createLinkSubtitle" />
        <Text type="bodySm" secondary tx="influencer.customLinks.createLinkBody" />
      </View>
      <FormTextInput
        titleTx="influencer.customLinks.createLinkPlaceholder"
        value={link}
        onChangeText={setLink}
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
        errorsMessage={hasKnownError ? translate('influencer.customLinks.createLinkError') : undefined}
        disabledValidateOnTouch
        containerStyles={$program.field}
      />
      <Button tx="influencer.customLinks.cta" loading={loading} onPress={createCustomLink} />
      {hasUnknownError && (
        <Text
          announced
          type="caption"
          tx="influencer.customLinks.createLinkErrorUnknown"
          style={$customLinks.error}
        />
      )}
      {shortLink ? <NewLink link={shortLink} /> : null}
    </Section>
  )
}

function HomepageLink({ link }: { link: string }) {
  const subtitle = translate('influencer.customLinks.homepageSubtitle')
  return (
    <View style={[$customLinks.group, $customLinks.homepage]}>
      <View style={$program.row}>
        <Text type="bodyMedium" text={subtitle} style={$program.shrinking} />
        <InfoButton
          topic={subtitle}
          text={translate('influencer.customLinks.tooltipText')}
          sheetHeight={235}
        />
      </View>
      <InlineLink to={link} text={link} />
      <CopyButton small text={link} />
    </View>
  )
}

function NewLink({ link }: { link: string }) {
  const success = translate('influencer.customLinks.createLinkSuccess')
  return (
    <View style={$customLinks.result}>
      <Text announced type="bodySm" text={success} style={$customLinks.success} />
      <FormTextInput
        accessibilityLabel={success}
        value={link}
        editable={false}
        containerStyles={$program.field}
        textInputStyles={textStyle.primary}
      />
      <CopyButton text={link} />
    </View>
  )
}

const $customLinks = StyleSheet.create({
  group: { gap: spacing.tiny },
  homepage: { marginBottom: spacing.extraSmall },
  result: { gap: spacing.extraSmall },
  error: { color: colors.textError },
  success: { color: colors.textSuccess },
})
