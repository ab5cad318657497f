import { Image } from 'react-native'
import { Text } from '@/components/Text'
import type { LoyaltyTierInfo } from '@/types'

/** A tier that the app has no picture for is written out. */
export const TierLogo = ({ tier: { logo, name } }: { tier: LoyaltyTierInfo }) =>
  logo ? (
    <Image
      source={logo.image}
      accessibilityLabel={name}
      resizeMode="contain"
      style={{ width: logo.width, height: logo.height, maxWidth: '100%' }}
    />
  ) : (
    <Text type="bodySemiBold" uppercase text={name} />
  )
