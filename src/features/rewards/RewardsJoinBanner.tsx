/*
 * Draws a banner of art, logo and an invitation with an underlined ending. That ending has no
 * handler of its own: the whole banner is touchable and opens the rewards information.
 */
import type { ComponentProps } from 'react'
import { Image, StyleSheet } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { showRewardsInformation } from '@/navigation/useSignInOptionsModal'
import { useAppSize } from '@/platform/appSize'
import { colors } from '@/theme/colors'
import { rewardsAssets } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { noop } from '@/utils/async'

/** Invites guests to the rewards program. */
export function RewardsJoinBanner({ style, ...rest }: Omit<ComponentProps<typeof Touchable>, 'children'>) {
  // The invitation has to fit into two lines.
  const type = useAppSize().width < 360 ? 'caption' : 'bodySm'
  // The rest props follow the label and the press handler, so a caller can replace either. The
  // style is taken out beforehand and added to the container's instead of replacing it. The catch
  // keeps a failed opening from ending as an unhandled rejection.
  return (
    <Touchable
      accessibilityLabel={translate('a11y.loyalty.joinBanner')}
      onPress={() => showRewardsInformation().catch(noop)}
      {...rest}
      style={[rewardsJoinBannerStyles.container, style]}
    >
      <Image source={rewardsAssets.banner} resizeMode="contain" style={rewardsJoinBannerStyles.art} />
      <Image source={rewardsAssets.titleLogoRow} style={rewardsJoinBannerStyles.logo} />
      <Text type={type} numberOfLines={2} style={rewardsJoinBannerStyles.text}>
        {translate('rewardsInformation.joinCTAText')}{' '}
        <Text type={type} underline tx="rewardsInformation.learnMore" />
      </Text>
    </Touchable>
  )
}

/**
 * The art lies outside the layout flow at the right edge, so the text has to make room by its own
 * margin. In a banner 300 wide the art takes at most 96 and the text leaves 90 free.
 */
const rewardsJoinBannerStyles = StyleSheet.create({
  container: {
    overflow: 'hidden',
    minHeight: 96,
    justifyContent: 'center',
    gap: spacing.extraSmall,
    paddingVertical: spacing.small,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  art: { position: 'absolute', top: 0, right: 0, maxWidth: '32%', height: '100%' },
  logo: { width: 172, height: 14, marginLeft: spacing.medium },
  text: { marginLeft: spacing.medium, marginRight: '30%' },
})
