import { createContext, use } from 'react'
import { StyleSheet, View } from 'react-native'
import { TopBar } from '@/components'
import { QueryImage } from '@/components/QueryImage'
import {
  LoadMorePagination,
  ProductIndexError,
  ProductIndexList,
  type ProductIndexSlotProps,
} from '@/features/listing'
import { $productCell, PIPItem } from '@/features/product/tile'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { partnerDataSource } from '@/services/partner'
import { isImageSearchQueryType } from '@/services/partner/query'
import { useProductIndex } from '@/store/productIndex'
import { colors, spacing, utilityStyles } from '@/theme'
import type { ImageSearchQuery, ProductRecord } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'

type Props = ModalProps<ProductRecord> & { query: ImageSearchQuery; title: string }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.FindSimilar]: Props
  }
}

const OnChoose = createContext<(product: ProductRecord) => void>(noop)

/** Products that look like a picture. The chosen one is handed to whoever opened the sheet. */
function FindSimilar({ query: photo, title, resolve }: Props) {
  const { query, setQuery, dataLoaded } = useProductIndex(photo, noop)
  return (
    <>
      <TopBar title={title} onPressLeftIcon={() => resolve()} withGrabber withSeparator />
      <OnChoose value={resolve}>
        <ProductIndexList
          commerceDataSource={partnerDataSource}
          productQuery={query}
          setQuery={setQuery}
          onDataLoaded={dataLoaded}
          onDataError={(error) => reportError(error)}
          HeaderComponent={SearchedPicture}
          ProductComponent={Tile}
          PaginationComponent={LoadMorePagination}
          ErrorComponent={ProductIndexError}
          gridProps={{ rowSeparatorStyle: $productCell.rowSeparator }}
          style={utilityStyles.flex}
        />
      </OnChoose>
    </>
  )
}

const SearchedPicture = ({ productQuery }: ProductIndexSlotProps) => (
  <View style={$findSimilar.frame}>
    {isImageSearchQueryType(productQuery) && productQuery.imagePreview && (
      <QueryImage source={productQuery.imagePreview} style={$findSimilar.image} />
    )}
  </View>
)

const Tile = (item: { product: ProductRecord; index: number }) => (
  <PIPItem {...item} allowImageScroll onPress={use(OnChoose)} />
)

const $findSimilar = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: 54,
    height: 54,
    marginVertical: spacing.medium,
    borderWidth: 1,
    borderColor: colors.bordersPrimary,
  },
  image: { width: 48, height: 48 },
})

export const FindSimilarModal = makeModal(FindSimilar)
