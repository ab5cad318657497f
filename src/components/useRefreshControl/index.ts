export { useRefreshControl } from './useRefreshControl'
