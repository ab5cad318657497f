export {
  FavoriteIndicator,
  FavoriteIndicatorSize,
  favoriteIndicatorStyle,
  kFavoriteIndicatorDiameterBrands,
  kFavoriteIndicatorDiameterPDP,
  kFavoriteIndicatorDiameterPIP,
  sizeTypeToHeight,
  sizeTypeToSlop,
} from './FavoriteIndicator'
export { FindSimilarButton } from './FindSimilarButton'
export { MissingImage } from './MissingImage'
export { NostoCarousel, NostoCarouselHeader } from './NostoCarousel'
export { PIPColorSwatches } from './PIPColorSwatches'
export { PIPItem, type PIPItemProps } from './PIPItem'
export { PIPPrice } from './PIPPrice'
export { PIPStatusTag } from './PIPStatusTag'
export { ProductCarousel, type ProductCarouselProps } from './ProductCarousel'
export { ProductCarouselGhost } from './ProductCarouselGhost'
export { ProductGrid } from './ProductGrid'
export { ProductGridGhost } from './ProductGridGhost'
export { ProductImage } from './ProductImage'
export { preselectedColorVariant } from './preselectedColorVariant'
export {
  $pipItem,
  $productCell,
  kFindSimilarButtonHeight,
  kPipItemHeight,
  kProductMargin,
  productCellKey,
  productCellStyle,
} from './styles'
export { useProductPromo } from './useProductPromo'
