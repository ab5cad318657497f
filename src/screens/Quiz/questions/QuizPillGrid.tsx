import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { colors, spacing } from '@/theme'
import { OptionButton } from './OptionButton'
import type { ChoiceProps, QuizCardProps } from './types'

const kPillWidths = { sm: 59, md: 108 }
type Sized = { size: keyof typeof kPillWidths }

export const QuizPillGrid = ({ options, size, checkSelected, onPress }: ChoiceProps & Sized) => (
  <View style={$quizPills.rows}>
    {options.map((item) => (
      <QuizPillCard
        key={item.value}
        item={item}
        size={size}
        selected={checkSelected(item.value)}
        onPress={onPress}
      />
    ))}
  </View>
)

const QuizPillCard = ({ size, ...option }: QuizCardProps & Sized) => (
  <OptionButton
    {...option}
    hitSlop={spacing.tiny}
    style={[$quizPills.pill, { minWidth: kPillWidths[size] }, option.selected && $quizPills.selected]}
  >
    <Text type={option.selected ? 'bodySmMedium' : 'bodySm'} center text={option.item.label} />
  </OptionButton>
)

const $quizPills = StyleSheet.create({
  rows: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: spacing.extraSmall,
    rowGap: spacing.small,
  },
  // A long label or large text makes a pill grow instead of being cut.
  pill: {
    minHeight: 36,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: spacing.tiny,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersActive,
  },
  selected: { backgroundColor: colors.buttonBackground },
})
