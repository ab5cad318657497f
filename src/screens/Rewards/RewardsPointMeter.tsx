import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  clamp,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { Text } from '@/components'
import { useAppSize } from '@/platform/appSize'
import { colors, spacing, typography } from '@/theme'
import { type Goal, type PlacedGoal, placeGoals } from './pointGoals'

const kFill = { duration: 1250, easing: Easing.bezier(0.4, 0, 0.4, 1) }

type Props = { min: number; max: number; value: number; goals: Goal[] }

export function RewardsPointMeter({ min, max, value, goals }: Props) {
  const progress = useSharedValue(min)
  useEffect(() => {
    progress.set(withTiming(clamp(value, min, max), kFill))
  }, [progress, value, min, max])
  const $fill = useAnimatedStyle(() => ({
    width: `${clamp((progress.value - min) / (max - min), 0, 1) * 100}%`,
  }))

  // The goals lie over the meter, which keeps their two lines free.
  const minHeight = kMarker + kGap + 2 * typography.bodySm.lineHeight * useAppSize().fontScale
  return (
    <View style={[$pointMeter.container, { minHeight }]}>
      <View style={$pointMeter.track}>
        <Animated.View style={[$pointMeter.fill, $fill]} />
      </View>
      <Text type="bodySmSemiBold" tx="rewardsStatus.pointCountShort" txOptions={{ count: value }} />
      {placeGoals(goals, min, max).map((goal) => (
        <PointGoal key={`${goal.title}-${goal.points}`} currentPoints={value} goal={goal} />
      ))}
    </View>
  )
}

/** Percent of the bar. Of a known width, a goal stands in its place from the first drawing on. */
const kGoalWidth = 33

function anchorOf(position: number) {
  if (position > 93) return { alignItems: 'flex-end', left: `${position - kGoalWidth}%` } as const
  if (position > 25) return { alignItems: 'center', left: `${position - kGoalWidth / 2}%` } as const
  return { alignItems: 'flex-start', left: `${position}%` } as const
}

function PointGoal({ currentPoints, goal }: { currentPoints: number; goal: PlacedGoal }) {
  const type = currentPoints >= goal.points ? 'bodySmSemiBold' : 'bodySm'
  return (
    <View style={[$pointMeter.goal, anchorOf(goal.position)]}>
      <View style={$pointMeter.marker} />
      <Text type={type} tx="rewardsStatus.pointCountShort" txOptions={{ count: goal.points }} />
      <Text type={type} text={goal.title} />
    </View>
  )
}

const kMarker = 8
const kTrack = 3
const kGap = spacing.extraSmall

const $pointMeter = StyleSheet.create({
  container: { marginTop: spacing.extraSmall },
  track: {
    height: kTrack,
    marginTop: (kMarker - kTrack) / 2,
    marginBottom: (kMarker - kTrack) / 2 + kGap,
    backgroundColor: colors.separatorPrimary,
  },
  fill: { height: kTrack, backgroundColor: colors.preferredText },
  goal: { position: 'absolute', top: 0, width: `${kGoalWidth}%` },
  marker: {
    width: kMarker,
    height: kMarker,
    marginBottom: kGap,
    backgroundColor: colors.preferredText,
    transform: [{ rotate: '45deg' }],
  },
})
