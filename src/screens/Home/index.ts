export { Home } from './Home'
export { HomeTabKeys, homeRoutes } from './homeRoutes'
