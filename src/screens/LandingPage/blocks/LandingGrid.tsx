import { StyleSheet, View } from 'react-native'
import { spacing } from '@/theme'
import { useLandingTheme } from '../LandingContext'
import { BlockTitle } from './BlockTitle'
import { LandingPageCard } from './LandingPageCard'
import type { BlockProps } from './types'

const kLandingGridGap = 8

export function LandingGrid({
  data,
  title,
  titleAlignment,
  cardTextAlignment,
  style,
}: BlockProps<'LandingGrid'>) {
  const { $pageColor } = useLandingTheme()
  return (
    <View style={style}>
      {title ? <BlockTitle title={title} alignment={titleAlignment} /> : null}
      <View style={$landingGrid.cards}>
        {data.map((card) => (
          <LandingPageCard
            key={card.id}
            {...card}
            containerStyle={$landingGrid.card}
            titleStyle={[$landingGrid.cardTitle, cardTextAlignment, $pageColor]}
            subtitleStyle={[cardTextAlignment, $pageColor]}
            textMarginStyle={$landingGrid.textMargin}
          />
        ))}
      </View>
    </View>
  )
}

const $landingGrid = StyleSheet.create({
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: kLandingGridGap,
    marginHorizontal: spacing.medium - kLandingGridGap / 2,
  },
  card: { width: '50%', paddingHorizontal: kLandingGridGap / 2 },
  cardTitle: { textTransform: 'none' },
  textMargin: { marginBottom: spacing.medium },
})
