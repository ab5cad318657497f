export { useSafeAreaPadding } from './useSafeAreaPadding'
