import { View } from 'react-native'
import { Text } from '@/components'
import { TierLogo } from '@/features/rewardsProgram'
import { translate } from '@/i18n'
import { ModalName, showModal } from '@/navigation'
import { selectLoyaltyTier } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import type { CustomerLoyalty } from '@/types'
import { noop } from '@/utils/async'
import { RewardsCTA } from './RewardsCTA'
import { StatusNotice } from './StatusNotice'
import { $rewards } from './styles'

export function RewardsTier({
  profile: { loyaltyTierId, nextTier, currentRewards },
}: {
  profile: CustomerLoyalty
}) {
  const tier = useAppSelector(selectLoyaltyTier(loyaltyTierId))
  const next = useAppSelector(selectLoyaltyTier(nextTier?.id))
  // About a next tier that is not in the table nothing is said.
  const isHighest = !nextTier || next?.secret
  return (
    <>
      {tier && <StatusNotice tier={tier} rewards={currentRewards} />}
      <View style={$rewards.section}>
        <Text type="subtitleSemiBold" accessibilityRole="header" tx="rewardsStatus.title" />
        {tier && <TierLogo tier={tier} />}
        {tier && isHighest && <Text type="bodySm" tx="rewardsStatus.highestTier" />}
        {next && !next.secret && nextTier?.pointsNeeded !== undefined && (
          <Text type="bodySm">
            {translate('rewardsStatus.distanceToNextTier.pt1', { count: nextTier.pointsNeeded })}
            <Text type="bodySmSemiBold" text={next.name} />
            {translate('rewardsStatus.distanceToNextTier.pt2')}
          </Text>
        )}
      </View>
      <RewardsCTA
        title={translate('rewardsStatus.viewMembershipTiers')}
        onPress={() => showModal(ModalName.MembershipTiers).catch(noop)}
      />
    </>
  )
}
