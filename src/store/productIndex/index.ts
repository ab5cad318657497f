export * from '@/services/partner/query'
export * from './collections'
export { getPipTitle } from './getPipTitle'
export * from './useProductIndex'
