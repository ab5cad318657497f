/*
 * Draws a framed row with an icon and a message, where `type` picks the icon, the frame's colours
 * and the text's colour together.
 */
import type { ReactNode } from 'react'
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native'
import { iconRegistry } from '@/theme/generated/pictures'
import { Text, type TextProps } from '../Text'
import { $notification, $notificationTexts, $notificationTypes } from './styles'

export type NotificationProps = {
  type?: 'default' | 'success' | 'error'
  /** A text is drawn as the message, anything else as it comes. */
  children?: ReactNode
  /**
   * Reaches only a string child. It can override `announced`, but not the text itself, and its
   * style is laid over the colour of the type.
   */
  textProps?: TextProps
  iconStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
}

/**
 * `default` has no icon, so the image is left out and the message takes the whole row.
 */
const icons = { default: undefined, success: iconRegistry.checkmarkLight, error: iconRegistry.error }

/** A framed message that stays on its page. */
export function Notification({ type = 'default', children, textProps, iconStyle, style }: NotificationProps) {
  return (
    <View style={[$notification.container, $notificationTypes[type], style]}>
      {icons[type] && (
        <Image source={icons[type]} resizeMode="contain" style={[$notification.icon, iconStyle]} />
      )}
      <View style={$notification.message}>
        {typeof children === 'string' ? (
          <Text
            announced
            {...textProps}
            text={children}
            style={[$notificationTexts[type], textProps?.style]}
          />
        ) : (
          children
        )}
      </View>
    </View>
  )
}
