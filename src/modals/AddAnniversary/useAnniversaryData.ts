import { useDateEntry } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { getMonthDayYear, updateLoyaltyAnniversary, validateDayOfYear } from '@/store/loyalty'
import { useAppDispatch } from '@/store/store'

export function useAnniversaryData(customerId: string) {
  const dispatch = useAppDispatch()
  return useDateEntry({
    digits: 4,
    check: (date) =>
      validateDayOfYear(getMonthDayYear({ birthday: date, getYear: false }))
        ? undefined
        : translate('addAnniversary.invalidDate'),
    save: (date) => updateLoyaltyAnniversary(dispatch, customerId, date.replace('/', '-')),
  })
}
