import { Image, StyleSheet, View } from 'react-native'
import { Button, CopyButton, InlineLink, Text } from '@/components'
import { Photo } from '@/platform/photo'
import { kDefaultProfilePicture } from '@/services/ambassador'
import { colors, influencerAssets, spacing } from '@/theme'
import type { InfluencerEnrollment } from '@/types'
import { stripHttpPrefix } from '@/utils/text'
import { Heading, Section } from '../parts'

type Props = { enrollmentData: InfluencerEnrollment; onPressManageCTA: () => void }

export const InfluencerProfile = ({ enrollmentData, onPressManageCTA }: Props) => (
  <Section>
    <Heading tx="influencer.storefront" />
    {enrollmentData.storefront ? (
      <Storefront {...enrollmentData} />
    ) : (
      <Text tx="influencer.storefrontCreateMessage" />
    )}
    <Button
      tx={enrollmentData.storefront ? 'influencer.ctaManage' : 'influencer.ctaCreate'}
      onPress={onPressManageCTA}
    />
  </Section>
)

const Storefront = ({
  siteTitle,
  vanityUrl,
  profileImage = kDefaultProfilePicture,
}: InfluencerEnrollment) => (
  <View style={$influencerProfile.row}>
    <View>
      <Image source={influencerAssets.profilePictureDecoration} style={$influencerProfile.decoration} />
      <View style={$influencerProfile.picture}>{profileImage ? <Photo uri={profileImage} /> : null}</View>
    </View>
    <View style={$influencerProfile.texts}>
      <Text type="bodySemiBold" text={siteTitle} />
      {vanityUrl ? (
        <>
          <InlineLink to={vanityUrl} text={stripHttpPrefix(vanityUrl)} />
          <CopyButton small text={vanityUrl} />
        </>
      ) : null}
    </View>
  </View>
)

const circle = { width: 48, height: 48, borderRadius: 24 }

const $influencerProfile = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.medium },
  decoration: { ...circle, position: 'absolute', top: 3, left: 3 },
  picture: { ...circle, overflow: 'hidden', backgroundColor: colors.systemBackgroundBox },
  texts: { flex: 1 },
})
