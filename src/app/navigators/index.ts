export { AppNavigator } from './AppNavigator'
export { requestOpeningCode } from './routeComponents'
