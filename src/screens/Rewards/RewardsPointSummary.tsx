import { View } from 'react-native'
import { Text } from '@/components'
import { translate } from '@/i18n'
import { ModalName, showModal } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { noop } from '@/utils/async'
import { getMeterWindow } from './pointGoals'
import { RewardsCTA } from './RewardsCTA'
import { RewardsPointMeter } from './RewardsPointMeter'
import { $rewards } from './styles'

export function RewardsPointSummary({ points }: { points?: number }) {
  const userGid = useAppSelector(selectCustomerId)
  const showHistory = () => userGid && showModal(ModalName.PointHistory, { userGid }).catch(noop)
  return (
    <>
      {points !== undefined && (
        <View style={$rewards.section}>
          <Text type="subtitleSemiBold" accessibilityRole="header" tx="rewardsStatus.pointsHistoryTitle" />
          <RewardsPointMeter value={points} {...getMeterWindow(points)} />
        </View>
      )}
      <RewardsCTA title={translate('rewardsStatus.viewHistory')} onPress={showHistory} />
    </>
  )
}
