import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { $multiCarousel, MultiCarousel, type MultiCarouselProps } from '@/components/MultiCarousel'
import { SectionHeader } from '@/components/SectionHeader'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useCollectionsCms } from '@/services/dato'
import { spacing } from '@/theme/layout'
import type { CollectionCardItem } from '@/types'
import { CarouselGhost } from './CarouselGhost'
import { CollectionCard } from './CollectionCard'
import { kCollectionCardAspect } from './styles'

type Props = Partial<MultiCarouselProps<CollectionCardItem>> & { containerStyle?: StyleProp<ViewStyle> }

const kMostCollections = 8
const kPage = { itemsPerPage: 2, peekSize: 79 }

/** The first of the editors' collections; nothing when there are none to show. */
export function CollectionCarousel({ containerStyle, ...carousel }: Props) {
  const { push } = useAppNavigation()
  const { value: collections, loading } = useCollectionsCms()
  const open = ({ collectionId, title }: CollectionCardItem) =>
    push(ScreenName.CollectionProductIndex, { categoryId: collectionId, title })

  if (!collections?.length && !loading) return null
  return (
    <View style={containerStyle}>
      <SectionHeader
        title={translate('common.collections')}
        ctaTitle={translate('common.viewAll')}
        onPressCta={() => push(ScreenName.CollectionList)}
        style={$collectionCarousel.header}
      />
      {collections ? (
        <MultiCarousel
          {...kPage}
          accessibilityLabel={translate('a11y.carousels.collectionsCarousel')}
          contentContainerStyle={$multiCarousel.contentContainer}
          data={collections.slice(0, kMostCollections)}
          renderItem={({ item }) => (
            <CollectionCard category={item} onPress={open} style={$multiCarousel.carouselItemContainer} />
          )}
          {...carousel}
        />
      ) : (
        <CarouselGhost {...kPage} aspectRatio={kCollectionCardAspect} />
      )}
    </View>
  )
}

const $collectionCarousel = StyleSheet.create({
  header: { marginHorizontal: spacing.medium, marginBottom: spacing.small },
})
