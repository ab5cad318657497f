import { useDateEntry } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { getMonthDayYear, updateLoyaltyBirthday, validateDate, validateMinLoyaltyAge } from '@/store/loyalty'
import { useAppDispatch } from '@/store/store'

export function useBirthdayData(customerId: string) {
  const dispatch = useAppDispatch()
  return useDateEntry({
    digits: 8,
    check(birthday) {
      const parts = getMonthDayYear({ birthday, getYear: true })
      if (!validateDate(parts)) return translate('addBirthday.invalidDate')
      return validateMinLoyaltyAge(parts) ? undefined : translate('addBirthday.invalidMinAge')
    },
    save(birthday) {
      const { year, month, day } = getMonthDayYear({ birthday, getYear: true })
      return updateLoyaltyBirthday(dispatch, customerId, new Date(year, month - 1, day).toISOString())
    },
  })
}
