export { CarouselList } from './carousel'
export type { CarouselListProps } from './types'
