export { BottomTabIcon, CartBadge } from './BottomTabIcon'
