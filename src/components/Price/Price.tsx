import type { StyleProp, TextStyle } from 'react-native'
import type { Money } from '@/types'
import { currency } from '@/utils/money'
import { Text } from '../Text'

export type PriceProps = {
  price?: Money
  /** Before the discount; shown only when it is higher. */
  originalPrice?: Money
  priceStyle?: StyleProp<TextStyle>
  /** Laid over `priceStyle` while a former price is shown. */
  salePriceStyle?: StyleProp<TextStyle>
  originalPriceStyle?: StyleProp<TextStyle>
  originalPriceFirst?: boolean
  /** Keeps the size whatever text size the shopper has set. */
  fixFontSize?: boolean
}

/** All in one run of text, so that it wraps as a whole. */
export function Price({
  price,
  originalPrice,
  priceStyle,
  salePriceStyle,
  originalPriceStyle,
  originalPriceFirst,
  fixFontSize,
}: PriceProps) {
  const text = format(price)
  if (!price || !text) return null
  const formerText = isHigher(originalPrice, price) ? format(originalPrice) : ''
  const scaling = { allowFontScaling: !fixFontSize }

  const present = <Text {...scaling} text={text} style={[priceStyle, !!formerText && salePriceStyle]} />
  if (!formerText) return present
  const former = (
    <Text
      {...scaling}
      strikethrough
      text={originalPriceFirst ? `${formerText} ` : formerText}
      style={originalPriceStyle}
    />
  )
  return (
    <Text {...scaling}>
      {originalPriceFirst ? former : present}
      {originalPriceFirst ? null : ' '}
      {originalPriceFirst ? present : former}
    </Text>
  )
}

function format(money?: Money) {
  try {
    return money?.value ? currency(money) : ''
  } catch {
    return '' // an unreadable amount is left out, not shown as a wrong one
  }
}

const isHigher = (originalPrice: Money | undefined, price: Money) =>
  Boolean(originalPrice?.value?.gt?.(price.value))
