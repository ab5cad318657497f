import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { ColorSwatchSelect } from '@/features/search/colorPicker'
import { Photo } from '@/platform/photo'
import { colors, iconRegistry, spacing } from '@/theme'
import { OptionButton } from './OptionButton'
import type { QuizCardProps } from './types'

export function QuizLgCard(props: QuizCardProps) {
  const { item, selected } = props
  return (
    <OptionButton {...props} style={$quizCard.large}>
      <View style={$quizCard.box}>
        {item.imageUrl ? <Photo uri={item.imageUrl} style={StyleSheet.absoluteFill} /> : null}
        {selected && (
          <View style={[StyleSheet.absoluteFill, $quizCard.shade]}>
            <Image source={iconRegistry.checkmarkCircleWhite} />
          </View>
        )}
      </View>
      <Text type={selected ? 'bodyMedium' : 'body'} center text={item.label} />
    </OptionButton>
  )
}

export function QuizSmCard(props: QuizCardProps) {
  const { item, selected } = props
  return (
    <OptionButton {...props} style={[$quizCard.box, $quizCard.small, selected && $quizCard.smallSelected]}>
      {item.imageUrl ? (
        <Photo uri={item.imageUrl} contentFit="scale-down" style={StyleSheet.absoluteFill} />
      ) : null}
    </OptionButton>
  )
}

export const QuizColorCard = ({ item: { value, label, imageUrl }, selected, onPress }: QuizCardProps) => (
  <ColorSwatchSelect
    color={{ value, title: label, image: imageUrl ? { uri: imageUrl } : undefined }}
    selected={selected}
    onColorPress={() => onPress(value)}
  />
)

const $quizCard = StyleSheet.create({
  box: { aspectRatio: 1, overflow: 'hidden', borderRadius: 4, backgroundColor: colors.systemBackgroundBox },
  large: { gap: spacing.extraSmall },
  shade: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.shadowHalfOpacity },
  small: { borderWidth: 2, borderColor: colors.systemBackgroundBox },
  smallSelected: { borderColor: colors.bordersActive },
})
