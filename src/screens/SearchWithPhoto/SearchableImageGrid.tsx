import { StyleSheet, View } from 'react-native'
import { ImageCTA } from '@/components'
import { type TxKey, translate } from '@/i18n'
import { type Picture, spacing } from '@/theme'
import { stackData } from '@/utils/lists'

const kShown = 6

export type SamplePhoto = { image: Picture; encoded: string; labelTx?: TxKey }

type Props = {
  imagesWithEncodings: readonly SamplePhoto[]
  onSearch: (photo: SamplePhoto) => void
}

/** Photos to press, in columns of two. */
export const SearchableImageGrid = ({ imagesWithEncodings, onSearch }: Props) => (
  <View style={$searchableImageGrid.container}>
    {stackData(imagesWithEncodings.slice(0, kShown)).map((column, index) => (
      <View key={index} style={$searchableImageGrid.column}>
        {column.map((photo, row) => (
          <ImageCTA
            key={row}
            accessibilityLabel={photo.labelTx && translate(photo.labelTx)}
            source={photo.image}
            style={$searchableImageGrid.photo}
            onPress={() => onSearch(photo)}
          />
        ))}
      </View>
    ))}
  </View>
)

const $searchableImageGrid = StyleSheet.create({
  container: { flexDirection: 'row', gap: spacing.extraSmall },
  column: { flex: 1, gap: spacing.extraSmall },
  photo: { width: '100%', height: 'auto', aspectRatio: 4 / 5 },
})
