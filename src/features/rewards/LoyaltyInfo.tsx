import { View } from 'react-native'
import { Text } from '@/components/Text'
import { selectUserLoyaltyTier, useLoyaltyAccent } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { type LoyaltyPotentialItem, LoyaltyTier } from '@/types'
import { PotentialPointsIcon } from './PotentialPointsIcon'
import { $bonusPotential } from './styles'

type Props = { bonusPotential: LoyaltyPotentialItem['bonus']; tierId?: LoyaltyTier }

/** Marks a line of the cart that earns extra points. */
export const LoyaltyInfo = ({ bonusPotential, tierId = LoyaltyTier.MEMBER }: Props) => (
  <View style={$bonusPotential.banner}>
    <PotentialPointsIcon bonus={bonusPotential} tier={useAppSelector(selectUserLoyaltyTier)} />
    <Text type="bodySm" tx="productIndex.rewardsPoints" style={useLoyaltyAccent(tierId)} />
  </View>
)
