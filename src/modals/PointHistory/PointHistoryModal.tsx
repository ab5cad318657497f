import { Text } from '@/components'
import { HistoryFrame, usePagedHistory } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalProps, makeModal } from '@/navigation'
import { partnerDataSource } from '@/services/partner'
import { PointHistoryCard } from './PointHistoryCard'

function PointHistory({ userGid, resolve }: { userGid: string } & ModalProps) {
  // This service counts its pages from 0.
  const history = usePagedHistory((page, limit) =>
    partnerDataSource.fetchCustomerRewardHistory(userGid, { page: page - 1, limit }),
  )
  return (
    <HistoryFrame
      title={translate('pointHistory.title')}
      onBack={resolve}
      history={history}
      renderEntry={(event, showInfo) => <PointHistoryCard historyItem={event} handleShowInfo={showInfo} />}
      pendingNoticeTx="pointHistory.pendingNotice"
      note={<Text type="captionMedium" secondary tx="pointHistory.pointQualificationNote" />}
    />
  )
}

export const PointHistoryModal = makeModal(PointHistory)
