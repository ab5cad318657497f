export { type CarouselController, MultiCarousel, type MultiCarouselProps } from './MultiCarousel'
export { $multiCarousel } from './styles'
