import type { ComponentRef, Ref } from 'react'
import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native'
import { type TxKey, type TxOptions, translate } from '@/i18n'
import { scaleText } from '@/platform/textSize'
import { type TextType, textStyle, typography } from '@/theme/typography'
import { joinNames } from './joinNames'

export type TextProps = PlatformTextProps & {
  /** Key of the text to show; `text`, then the children, stand in when it is empty. */
  tx?: TxKey
  txOptions?: TxOptions
  text?: string
  type?: TextType | null
  center?: boolean
  secondary?: boolean
  preferred?: boolean
  accent?: boolean
  strikethrough?: boolean
  underline?: boolean
  uppercase?: boolean
  ref?: Ref<ComponentRef<typeof PlatformText>>
}

export function Text({
  tx,
  txOptions,
  text,
  children,
  type,
  center,
  secondary,
  preferred,
  accent,
  strikethrough,
  underline,
  uppercase,
  style,
  ...rest
}: TextProps) {
  const $text = [
    typography[type ?? 'body'],
    center && textStyle.center,
    secondary ? textStyle.secondary : textStyle.primary,
    preferred && textStyle.preferred,
    accent && textStyle.accent,
    strikethrough && textStyle.strikethrough,
    underline && textStyle.underline,
    uppercase && textStyle.uppercase,
    style,
  ]
  const words = (tx && translate(tx, txOptions)) || text || children
  return (
    <PlatformText
      textBreakStrategy={center ? 'balanced' : undefined}
      {...rest}
      style={scaleText($text, rest)}
    >
      {typeof words === 'string' ? joinNames(words) : words}
    </PlatformText>
  )
}
