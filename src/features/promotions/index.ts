export { PromoCarousel } from './PromoCarousel'
export { PromoCarouselCard } from './PromoCarouselCard'
export { $promoCarouselCard, kPromoHeight, kPromoWidth } from './styles'
