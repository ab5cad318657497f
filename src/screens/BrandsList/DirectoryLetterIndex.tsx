import { type ComponentRef, useEffect, useRef } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { controls } from '@/platform/controls'
import { colors, iconRegistry, spacing } from '@/theme'
import { kFavoriteLetter, type SectionRequest } from './sections'

type Props = { letters: string[]; activeIndex: number; onLetterPress: (request: SectionRequest) => void }

/** Before the shopper's text size is applied */
const kLetterWidth = 50

/** The initials in a row, which keeps the active one in its middle. */
export function DirectoryLetterIndex({ letters, activeIndex, onLetterPress }: Props) {
  const { width, fontScale } = useAppSize()
  const row = useRef<ComponentRef<typeof ScrollView>>(null)
  const slotWidth = kLetterWidth * fontScale
  const offset = Math.max(0, (activeIndex + 0.5) * slotWidth - width / 2)
  useEffect(() => row.current?.scrollTo({ x: offset, animated: true }), [offset])

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      // A row that has only just been made has no length to scroll yet.
      onContentSizeChange={() => row.current?.scrollTo({ x: offset, animated: false })}
      style={$letterIndex.row}
    >
      {letters.map((letter, index) => (
        <Letter
          key={letter}
          letter={letter}
          isActive={index === activeIndex}
          width={slotWidth}
          onPress={() => onLetterPress({ index })}
        />
      ))}
    </ScrollView>
  )
}

type LetterProps = { letter: string; isActive: boolean; width: number; onPress: () => void }

function Letter({ letter, isActive, width, onPress }: LetterProps) {
  const isFavorites = letter === kFavoriteLetter
  return (
    <Touchable
      accessibilityLabel={translate('a11y.brand.goToLetter', { Letter: letter })}
      accessibilityHint={isFavorites ? translate('screenTitles.favorites') : undefined}
      {...controls.selectedState(isActive)}
      onPress={onPress}
      style={[$letterIndex.slot, { width }]}
    >
      <View style={[$letterIndex.mark, isActive && $letterIndex.activeMark]}>
        {isFavorites ? (
          <Image
            source={isActive ? iconRegistry.heartBlack : iconRegistry.heart}
            resizeMode="contain"
            style={$letterIndex.heart}
          />
        ) : (
          <Text type="brandXLgMedium" text={letter} style={!isActive && $letterIndex.restingLetter} />
        )}
      </View>
    </Touchable>
  )
}

const $letterIndex = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  slot: { alignItems: 'center', justifyContent: 'center', paddingVertical: spacing.medium },
  mark: { minWidth: 20, alignItems: 'center', borderBottomWidth: 2, borderBottomColor: colors.transparent },
  activeMark: { borderBottomColor: colors.textPrimary },
  restingLetter: { color: colors.textSearch },
  heart: { width: 20, height: 28 },
})
