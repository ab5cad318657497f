export { BottomSheet } from './BottomSheet'
