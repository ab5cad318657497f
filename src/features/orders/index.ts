export { OrderItemImage } from './OrderItemImage'
export { OrderPictures } from './OrderPictures'
export { useOpenOrder } from './useOpenOrder'
