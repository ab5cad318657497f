export { StoreFlag } from './flagsSlice'
export { useStoreFlag } from './useStoreFlag'
