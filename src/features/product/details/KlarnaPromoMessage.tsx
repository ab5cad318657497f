import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Config } from '@/config'
import { translate } from '@/i18n'
import { ModalName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { parsePageAddress } from '@/platform/webPage'
import { colors } from '@/theme/colors'
import { payVendors } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { PdpPromo } from '@/types'
import { reportError } from '@/utils/errors'

type Props = { promo: PdpPromo; containerStyles?: StyleProp<ViewStyle> }

/** The page that the promotion's link names: a safe address or a path of the shop, else the shop's own page. */
export function promoPage(link: string) {
  const uri = URL.canParse(link, Config.kvoDomain)
    ? new URL(link, Config.kvoDomain).searchParams.get('uri')
    : undefined
  return uri && (uri.startsWith('/') || parsePageAddress(uri))
    ? uri
    : `${Config.kvoDomain}/pages/pay-with-klarna`
}

export function KlarnaPromoMessage({ promo, containerStyles }: Props) {
  const { accessibilityLabel, link, textPrimary, textSecondary } = promo
  const { open, showModal } = useAppNavigation()
  if (!textPrimary || !textSecondary) return null

  const openPage = async () => {
    const uri = promoPage(link)
    try {
      await showModal(ModalName.WebView, { title: translate('screenTitles.klarna'), uri })
    } catch (error) {
      if (!error) return // closed by the shopper
      reportError(error)
      open(uri)
    }
  }
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      onPress={openPage}
      style={[$klarnaPromo.row, containerStyles]}
    >
      <Image source={payVendors.klarna} style={$klarnaPromo.logo} />
      <Text type="bodySmMedium" style={$klarnaPromo.text}>
        {`${textPrimary} `}
        {/* The few words of the link stay on one line. */}
        <Text type="caption" underline text={textSecondary.replaceAll(' ', '\u00A0')} />
      </Text>
    </Touchable>
  )
}

const $klarnaPromo = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.extraSmall,
    paddingRight: 43,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  logo: { marginHorizontal: spacing.medium },
  text: { flexShrink: 1 },
})
