export { HistoryPagination } from './HistoryPagination'
export { $historyPagination } from './styles'
