export { BottomTabIcon } from './BottomTabIcon'
