/*
 * Frames a notice: an optional icon, then the message or the children, then a close icon if
 * onClose is given. It doesn't hide itself, so the caller has to stop rendering it once onClose
 * has run.
 */
import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, type StyleProp, View, type ViewStyle } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { $rewardNotice } from './styles'

type Props = {
  icon?: ImageSourcePropType
  /** As high as the text instead of larger. */
  iconMatchFontSize?: boolean
  message?: string
  /** Shown when there is no `message`. */
  children?: ReactNode
  onClose?: () => unknown
  style?: StyleProp<ViewStyle>
}

/**
 * Other parts of this feature size their pictures by it too, so a change here reaches them.
 */
export const kTextIconSize = 14

export function RewardNotice({ icon, iconMatchFontSize, message, children, onClose, style }: Props) {
  const { fontScale } = useAppSize()
  // At a font scale of 2 this is 28; without iconMatchFontSize the size is left to the shared
  // style.
  const side = kTextIconSize * fontScale
  return (
    <View style={[$rewardNotice.container, style]}>
      <View style={$rewardNotice.content}>
        {icon && (
          <Image
            source={icon}
            resizeMode="contain"
            style={[$rewardNotice.icon, iconMatchFontSize && { width: side, height: side }]}
          />
        )}
        {message ? <Text type="bodySm" text={message} style={$rewardNotice.message} /> : children}
      </View>
      {onClose && (
        <Icon icon="close" accessibilityLabel={translate('a11y.ui.close')} onPress={() => onClose()} />
      )}
    </View>
  )
}
