import { View } from 'react-native'
import { Icon, Text, Touchable } from '@/components'
import {
  type EmailType,
  fetchLoyaltyPreferences,
  selectEmailPreferences,
  updateLoyaltyPreferences,
} from '@/store/loyalty'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { useAttempt } from '@/utils'
import { NotificationType, type Subject } from './NotificationType'
import { PreferencesGhost } from './PreferencesGhost'
import { $notificationSettings } from './styles'
import { useFreshOnAppear } from './useFreshOnAppear'

const kSubjects: Record<EmailType, Subject> = {
  campaigns: 'deals',
  dailyFinds: 'daily',
  surveys: 'shopper',
  liveStreams: 'livestreams',
}
const kEmailTypes = Object.keys(kSubjects) as EmailType[]
export const kEmailSubjects = Object.values(kSubjects)

export function EmailPreferences({ email }: { email: string }) {
  const dispatch = useAppDispatch()
  const { value: preferences, error, loading } = useAppSelector(selectEmailPreferences)
  const { attempt, hasFailed, forget } = useAttempt()
  const { isRefreshing, refresh } = useFreshOnAppear(() => {
    forget()
    return fetchLoyaltyPreferences(dispatch, email)
  })
  if (isRefreshing || (loading && !preferences)) return <PreferencesGhost subjects={kEmailSubjects} />

  // After a failure the service may hold something else, which a further change would write over.
  const hasError = hasFailed || error !== undefined
  const needsRefresh = hasError || !preferences
  return (
    <>
      {needsRefresh && (
        <View style={$notificationSettings.notice}>
          <Text
            announced
            type="bodySm"
            tx={hasError ? 'notifications.errorGenerating' : 'notifications.emailStillGenerating'}
          />
          <Touchable hitSlop="auto" onPress={refresh} style={$notificationSettings.refresh}>
            <Icon icon="refresh" size={16} style={$notificationSettings.refreshIcon} />
            <Text type="bodySmMedium" underline tx="notifications.emailRefresh" />
          </Touchable>
        </View>
      )}
      {kEmailTypes.map((type) => (
        <NotificationType
          key={type}
          subject={kSubjects[type]}
          value={Boolean(preferences?.[type])}
          disabled={needsRefresh}
          onSwitchPress={(isOn) => attempt(() => updateLoyaltyPreferences(dispatch, { [type]: isOn }))}
        />
      ))}
    </>
  )
}
