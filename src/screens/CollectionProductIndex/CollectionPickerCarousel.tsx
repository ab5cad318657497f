import { useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { $multiCarousel, MultiCarousel, type MultiCarouselProps } from '@/components'
import { CarouselGhost } from '@/features/catalog'
import { useCarouselController } from '@/features/product/pictures'
import { translate } from '@/i18n'
import { useCollectionsCms } from '@/services/dato'
import type { CollectionCardItem } from '@/types'
import { CollectionItem, kCollapsedItemAspect, kCollectionItemAspect } from './CollectionItem'

type Props = Partial<MultiCarouselProps<CollectionCardItem>> & {
  selectedCollection: string
  onPressItem: (collection: CollectionCardItem) => void
  collapsed?: boolean
  collapsedStyle?: StyleProp<ViewStyle>
  itemsPerPage?: number
}

/** All collections in a row, which turns to the page of the selected one. */
export function CollectionPickerCarousel({
  selectedCollection,
  onPressItem,
  collapsed,
  collapsedStyle,
  itemsPerPage: givenItemsPerPage,
  carouselController,
  style,
  ...carouselProps
}: Props) {
  const { value: collections, loading } = useCollectionsCms()
  const [carousel, setCarousel] = useCarouselController(carouselController)
  const [isReady, setIsReady] = useState(false)
  const itemsPerPage = givenItemsPerPage ?? (collapsed ? 2 : 4)
  const position = collections?.findIndex(({ collectionId }) => collectionId === selectedCollection) ?? -1
  useEffect(() => {
    if (isReady && position >= 0) carousel.current?.goTo(Math.floor(position / itemsPerPage))
  }, [carousel, isReady, position, itemsPerPage])

  if (!collections?.length && !loading) return null
  const page = { itemsPerPage, peekSize: collapsed ? 56 : 24 }
  return (
    <View style={[style, collapsed && collapsedStyle]}>
      {collections ? (
        <MultiCarousel
          {...page}
          accessibilityLabel={translate('a11y.carousels.collectionPickerCarousel')}
          contentContainerStyle={$multiCarousel.contentContainer}
          removeClippedSubviews={false}
          data={collections}
          renderItem={({ item }) => (
            <CollectionItem
              collection={item}
              selected={item.collectionId === selectedCollection}
              collapsed={collapsed}
              onPress={onPressItem}
              style={$multiCarousel.carouselItemContainer}
            />
          )}
          {...carouselProps}
          carouselController={setCarousel}
          setIsReadyToScroll={setIsReady}
        />
      ) : (
        <CarouselGhost {...page} aspectRatio={collapsed ? kCollapsedItemAspect : kCollectionItemAspect} />
      )}
    </View>
  )
}
