export { CarouselList } from './carousel'
export type { CarouselListProps, CarouselRef } from './types'
