/*
 * Builds the sentence that the full and the compact reward messages share: a lead, the value in
 * bold, an ending and, if given, the usage. The accent, and the tier's name where it is told, come
 * from the loyalty profile in the store.
 */
import type { StyleProp, TextStyle } from 'react-native'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { selectLoyaltyProfile, useLoyaltyAccent } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import type { LoyaltyReward } from '@/types'

type Props = {
  reward: Pick<LoyaltyReward, 'name' | 'rewardValue'>
  /** Ends the sentence. */
  sign: '.' | '!'
  /** A second sentence */
  usage?: string
  style?: StyleProp<TextStyle>
}

/** Names a reward that can be used now. A reward that came with a tier is told in another way. */
export function RewardLine({ reward: { name, rewardValue }, sign, usage, style }: Props) {
  const { loyaltyTierId, loyaltyTierName } = useAppSelector(selectLoyaltyProfile) ?? {}
  const $accent = useLoyaltyAccent(loyaltyTierId)
  // The word tier anywhere in the name, in upper or lower case, decides: Tier gift takes the
  // tier's sentence, Ten off the default one. Only the default ending takes the sign from the
  // caller.
  const [before, after] = name.toLowerCase().includes('tier')
    ? [
        translate('rewardsStatus.availableReward.tierReward.ln1', { loyaltyTierName }),
        translate('rewardsStatus.availableReward.tierReward.ln2'),
      ]
    : [
        translate('rewardsStatus.availableReward.defaultReward.ln1'),
        translate('rewardsStatus.availableReward.defaultReward.ln2', { sign }),
      ]
  return (
    <Text type="bodySmLight" style={[$accent, style]}>
      {before}
      <Text
        type="bodySmSemiBold"
        tx="rewardsStatus.availableReward.rewardValue"
        txOptions={{ rewardValue }}
        style={$accent}
      />
      {after}
      {usage && ` ${usage}`}
    </Text>
  )
}
