import { Text } from '@/components'
import { HistoryFrame, usePagedHistory } from '@/features/history'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { partnerDataSource } from '@/services/partner'
import { PointHistoryCard } from './PointHistoryCard'

type Props = { userGid: string } & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PointHistory]: Props
  }
}

function PointHistory({ userGid, resolve }: Props) {
  // This service counts its pages from 0.
  const history = usePagedHistory('points', (page, limit) =>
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
