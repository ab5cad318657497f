import { useRoute } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { Image, type StyleProp, View, type ViewStyle } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'
import { $dealsBanner } from './styles'

/** Leads to the deals, unless a card among the categories does. It keeps its own distance from the edges. */
export function DealsBanner({ style }: { style?: StyleProp<ViewStyle> }) {
  const hasDealsCard = useFeatureFlag(FeatureFlagKey.ENABLE_DEALS_CATEGORY_CARD, false)
  // Not the active tab: a tab's first screen is also drawn while another tab is in front.
  const isOnShopTab = useRoute().name === ScreenName.Shop
  const { push } = useAppNavigation()

  if (hasDealsCard) return <View style={isOnShopTab && $dealsBanner.shopTabSpacer} />
  return (
    <Touchable
      accessibilityLabel={translate('a11y.shop.openDeals')}
      onPress={() => push(ScreenName.FeaturedDeals)}
      style={[$dealsBanner.container, style]}
    >
      <LinearGradient
        colors={colors.bannerGradient}
        locations={[0, 0.73]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={$dealsBanner.gradient}
      >
        <View style={$dealsBanner.texts}>
          <Text type="h2Bold" tx="shop.dealsTitle" allowFontScaling={false} style={$dealsBanner.text} />
          <Text underline tx="shop.dealsPlaceholder" allowFontScaling={false} style={$dealsBanner.text} />
        </View>
        <Image source={imageAssets.dealsUnderlay} resizeMode="contain" style={$dealsBanner.underlay} />
      </LinearGradient>
    </Touchable>
  )
}
