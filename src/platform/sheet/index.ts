export { SheetLayer } from './SheetLayer'
export type { SheetLayerProps } from './types'
