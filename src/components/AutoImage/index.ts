export { AutoImage } from './AutoImage'
export { useAutoImage } from './useAutoImage'
