/*
 * Shows a small banner with an icon and a fixed label. The icon is a diamond if there is a bonus,
 * else the badge of the tier in the store; the label takes the accent of the tierId prop.
 */
import { View } from 'react-native'
import { Text } from '@/components/Text'
import { selectLoyaltyProfile, selectUserLoyaltyTier, useLoyaltyAccent } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { type LoyaltyPotentialItem, LoyaltyTier } from '@/types'
import { PotentialPointsIcon } from './PotentialPointsIcon'
import { $bonusPotential } from './styles'

type Props = { bonusPotential: LoyaltyPotentialItem['bonus']; tierId?: LoyaltyTier }

/** Marks a line of the cart that earns extra points, unless the member has left the program. */
export function LoyaltyInfo({ bonusPotential, tierId = LoyaltyTier.MEMBER }: Props) {
  const tier = useAppSelector(selectUserLoyaltyTier)
  const $accent = useLoyaltyAccent(tierId)
  // Stands below the other hooks, so that all of them run on each render, also when nothing is
  // drawn.
  if (useAppSelector(selectLoyaltyProfile)?.hasOptedOut) return null
  return (
    <View style={$bonusPotential.banner}>
      <PotentialPointsIcon bonus={bonusPotential} tier={tier} />
      <Text type="bodySm" tx="productIndex.rewardsPoints" style={$accent} />
    </View>
  )
}
