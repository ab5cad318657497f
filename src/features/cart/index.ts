export { $addToBagText, AddToBagTextWithIcon } from './AddToBagTextWithIcon'
export { CartItemEditComponent } from './CartItemEditComponent'
export { CartItemsGhost } from './CartItemsGhost'
export {
  useAddedToCartNotice,
  useCartFailureNotice,
  useCartNotice,
  useCartRefusalNotice,
} from './cartNotices'
export { LoadingProductListItem } from './LoadingProductListItem'
export { ProductListItem, type ProductListItemProps } from './ProductListItem'
export { ProductListItemImage } from './ProductListItemImage'
export { ShopCTA } from './ShopCTA'
export { ProductListSwipeAction, SwipeAction, SwipeActionType } from './SwipeAction'
export { $productListItem, kSwipeActionWidth } from './styles'
export { useEditCart } from './useEditCart'
export { useOpenCheckout } from './useOpenCheckout'
