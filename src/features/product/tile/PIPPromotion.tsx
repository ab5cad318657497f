/*
 * Shows the promotion message and the sign-in hint independently of each other: either, both or
 * neither may appear, as the hook's pair decides.
 */
import { Image } from 'react-native'
import { Text } from '@/components/Text'
import { rewardsAssets } from '@/theme/generated/pictures'
import type { PromotionEntry } from '@/types'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { useProductPromo } from './useProductPromo'

type Props = { promotions?: PromotionEntry[]; fixFontSize?: boolean }

/** What a product tile says of promotions: a message, and a hint for guests that members save more. */
export function PIPPromotion({ promotions, fixFontSize }: Props) {
  // The pair is read by position: first the text to show, then whether to add the hint.
  const [message, signInForMore] = useProductPromo(promotions)
  return (
    <>
      {message && <Text type="bodySmMedium" accent allowFontScaling={!fixFontSize} text={message} />}
      {signInForMore && <SignInHint fixFontSize={fixFontSize} />}
    </>
  )
}

/**
 * The lock sits inside the outer text so that it flows on the same line as the words, parted from
 * them by an explicit space.
 */
function SignInHint({ fixFontSize }: { fixFontSize?: boolean }) {
  const lockSize = useFontScaledImageSize(rewardsAssets.memberLock)
  return (
    <Text type="bodySmMedium" accent allowFontScaling={!fixFontSize}>
      <Image source={rewardsAssets.memberLock} style={lockSize} />{' '}
      <Text
        type="bodySmMedium"
        accent
        allowFontScaling={!fixFontSize}
        tx="productIndex.promoSignInForExtraSavings"
      />
    </Text>
  )
}
