import { Image, StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import type { ShownActivity } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { colors, iconRegistry, spacing } from '@/theme'

export function ActivityCard({ activity }: { activity: ShownActivity }) {
  const { isAvailableToUser, alwaysPressable, onPress } = activity
  const isDone = !isAvailableToUser
  const icon = isDone ? iconRegistry.checkmarkLight : activity.icon
  const content = (
    <>
      <View style={$activityCard.icon}>
        {icon && <Image source={icon} resizeMode="contain" style={$activityCard.icon} />}
      </View>
      <View style={$activityCard.texts}>
        <Text type="bodyMedium" secondary={isDone} text={titleOf(activity)} />
        <Text type="bodySm" secondary={isDone} text={lineOf(activity)} />
      </View>
    </>
  )
  return alwaysPressable || (onPress && !isDone) ? (
    <Touchable onPress={() => onPress?.()} style={$activityCard.container}>
      {content}
      <Image source={iconRegistry.chevronRight16Px} />
    </Touchable>
  ) : (
    <View accessible style={$activityCard.container}>
      {content}
    </View>
  )
}

const pointsText = (count: number) => translate('rewardsStatus.pointCountShort', { count })

/** 50 times 1.1 would be 55.00000000000001. */
const multiply = (points: number, factor: number) => Number((points * factor).toFixed(2))

const titleOf = ({ type, points, bonusMultiplier }: ShownActivity) =>
  type === 'bonus_multiplier'
    ? translate('rewardsActivities.activityTitles.bonusMultiplier', {
        points: pointsText(bonusMultiplier ?? 0),
      })
    : pointsText(multiply(points ?? 0, bonusMultiplier || 1))

const lineOf = ({ isAvailableToUser, description, actionRequired, frequency }: ShownActivity) =>
  isAvailableToUser
    ? [description, actionRequired].filter(Boolean).join(' - ')
    : [description, frequency].filter(Boolean).join(' ')

const $activityCard = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
})
