export { AppNavigator } from './AppNavigator'
