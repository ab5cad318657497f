import { type ComponentRef, createContext, type Ref } from 'react'
import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native'
import { controls } from '@/platform/controls'
import { scaleText } from '@/platform/textSize'
import { type TextType, textStyle, typography } from '@/theme/typography'
import { Announcement } from '../Announcement'
import { joinNames } from './joinNames'
import { piecesOf, spokenWords, type Words, wordsOf } from './pieces'

export type TextProps = PlatformTextProps &
  Words & {
    /** Read out by itself when it comes or changes: a failure, a result. */
    announced?: boolean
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

/** Whether something stands among the words of a text. */
export const IsInText = createContext(false)

export function Text({
  tx,
  txOptions,
  text,
  children,
  announced,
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
  const words = wordsOf({ tx, txOptions, text, children })
  const props = {
    textBreakStrategy: center ? ('balanced' as const) : undefined,
    ...(strikethrough && controls.struckOut),
    ...rest,
    style: scaleText($text, rest),
  }
  if (typeof words === 'string') {
    const shown = joinNames(words)
    if (!announced) return <PlatformText {...props}>{shown}</PlatformText>
    return (
      <PlatformText {...props}>
        {shown}
        <Announcement text={words} />
      </PlatformText>
    )
  }
  const pieces = piecesOf(words)
  const holdsControl = pieces.some(({ isControl }) => isControl)
  return (
    <IsInText value>
      <PlatformText
        // A phone's keys find the links of a text only when the text itself can have the focus.
        accessible={holdsControl || undefined}
        {...(pieces.some(({ isFormer }) => isFormer) && controls.readAs(spokenWords(pieces)))}
        {...props}
      >
        {words}
        {holdsControl && pieces.length === 1 && controls.besideLink}
      </PlatformText>
    </IsInText>
  )
}
