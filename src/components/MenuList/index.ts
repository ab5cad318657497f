export { MenuList } from './MenuList'
export { externalDest, getTitleString, type MenuDestination, type MenuItem, webviewDest } from './menuItems'
