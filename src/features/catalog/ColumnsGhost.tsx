import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { utilityStyles } from '@/theme/layout'
import { $card } from './styles'

type Props = {
  rows: number
  aspectRatio: number
  /** Around each card */
  margin: number
  marginVertical?: number
}

/** Stands in for a grid of two columns, in the measures that its cards will have. */
export function ColumnsGhost({ rows, aspectRatio, margin, marginVertical }: Props) {
  const card = (
    <View style={utilityStyles.flex}>
      <GhostChild containerStyle={[$card.frame, { aspectRatio, margin, marginVertical }]} />
    </View>
  )
  return (
    <Ghost>
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={utilityStyles.row}>
          {card}
          {card}
        </View>
      ))}
    </Ghost>
  )
}
