export { MultiCarousel, type MultiCarouselProps } from './MultiCarousel'
export { $multiCarousel } from './styles'
export type { CarouselController } from './useCarouselPage'
