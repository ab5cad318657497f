/*
 * Shows one line of HTML text and, when an explanation comes with it, an info icon behind the text
 * that opens a sheet. Whether the sheet is open is local state, shared by the icon and by the
 * sheet's request to close.
 */
import { useState } from 'react'
import type { ImageStyle, StyleProp, TextStyle } from 'react-native'
import { HTMLText } from '@/components/HTMLText'
import { translate } from '@/i18n'
import { BonusPotentialTooltip } from './BonusPotentialTooltip'
import { InfoIcon } from './InfoIcon'

type Props = {
  text: string
  tooltipText?: string
  textStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
}

/** A line about extra points, with its explanation in a sheet. */
export function BonusPotentialText({ text, tooltipText, textStyle, iconStyle }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  // Opens from the icon and closes from the sheet, so one flip of the state serves both.
  const toggle = () => setIsOpen(!isOpen)
  const topic = translate('productIndex.rewardsPoints')
  return (
    <>
      <HTMLText
        type="bodySm"
        body={tooltipText ? `${text} ` : text}
        style={textStyle}
        SuffixComponent={
          tooltipText ? (
            <InfoIcon
              label={translate('a11y.ui.viewMoreInfo', { topic })}
              onPress={toggle}
              style={iconStyle}
            />
          ) : null
        }
      />
      {tooltipText && <BonusPotentialTooltip body={tooltipText} visible={isOpen} onRequestClose={toggle} />}
    </>
  )
}
