export { KlarnaOsmView } from './KlarnaOsmView'
export type { KlarnaOsmViewProps } from './types'
