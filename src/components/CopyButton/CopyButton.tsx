/*
 * Wraps the shared Button with a copied flag that drives its label, icon, pressed styles and
 * handler together. A press awaits the clipboard, then raises the flag and announces the result;
 * the end of the notice lowers it again.
 */
import { useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { announce, useNoticeEnd } from '@/platform/announcer'
import { copyText } from '@/platform/clipboard'
import { iconRegistry } from '@/theme/generated/pictures'
import { timing } from '@/theme/layout'
import { textStyle } from '@/theme/typography'
import { reportError } from '@/utils/errors'
import { Button, ButtonType } from '../Button'
import { $copyButton } from './styles'

type Props = { text: string; small?: boolean; containerStyle?: StyleProp<ViewStyle> }

/** Puts a text on the clipboard, and says so for a moment once it is there. */
export function CopyButton({ text, small, containerStyle }: Props) {
  const [copied, setCopied] = useState(false)
  // Lowering the flag also brings the press handler back, which is left out while the notice
  // shows.
  useNoticeEnd(copied, () => setCopied(false), timing.long)

  const copy = async () => {
    try {
      // Awaited so that success is not claimed early.
      await copyText(text)
    } catch (error) {
      reportError(error)
      // Leaves before the flag is set: a failed copy is reported and the label stays as it was.
      return
    }
    setCopied(true)
    announce(translate('a11y.ui.copied'))
  }

  return (
    <View style={[small && $copyButton.smallContainer, containerStyle]}>
      <Button
        type={ButtonType.primary}
        tx={copied ? 'a11y.ui.copied' : 'a11y.ui.copy'}
        style={[$copyButton.copyButton, small && $copyButton.small]}
        textStyle={textStyle.primary}
        customIcon={copied ? iconRegistry.checkmarkLight : undefined}
        iconStyle={$copyButton.iconStyle}
        iconTintDisabled
        pressedStyle={copied && $copyButton.copyPressed}
        pressedTextStyle={!copied && $copyButton.pressedText}
        onPress={copied ? undefined : copy}
        hitSlop="auto"
      />
    </View>
  )
}
