import { type ActivityParams, LoyaltyAddDate } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { useBirthdayData } from './useBirthdayData'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.AddBirthday]: Props
  }
}

function AddBirthday({ userId, activity, resolve }: Props) {
  const entry = useBirthdayData(userId)
  return (
    <LoyaltyAddDate
      {...entry}
      title={translate('addBirthday.addBirthdayTitle')}
      pointsGainedText={translate('addBirthday.notice', { count: activity.points ?? 0 })}
      inputTitle={translate('addBirthday.birthdayInputTitle')}
      addedThankYouNotice={translate('addBirthday.thankYouNotice')}
      onClose={() => resolve()}
    />
  )
}

export const AddBirthdayModal = makeModal(AddBirthday)
