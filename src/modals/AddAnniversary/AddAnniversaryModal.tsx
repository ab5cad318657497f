import { type ActivityParams, LoyaltyAddDate } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { useAnniversaryData } from './useAnniversaryData'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.AddAnniversary]: Props
  }
}

function AddAnniversary({ userId, activity, resolve }: Props) {
  const entry = useAnniversaryData(userId)
  return (
    <LoyaltyAddDate
      {...entry}
      title={translate('addAnniversary.addAnniversaryTitle')}
      pointsGainedText={translate('addAnniversary.notice', { count: activity.points ?? 0 })}
      inputTitle={translate('addAnniversary.birthdayInputTitle')}
      addedThankYouNotice={translate('addAnniversary.addedNotice')}
      onClose={() => resolve()}
    />
  )
}

export const AddAnniversaryModal = makeModal(AddAnniversary)
