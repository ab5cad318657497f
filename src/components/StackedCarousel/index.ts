export { StackedCarousel } from './StackedCarousel'
