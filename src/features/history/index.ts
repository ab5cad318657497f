export { HistoryCard } from './HistoryCard'
export { HistoryFrame } from './HistoryFrame'
export { usePagedHistory } from './usePagedHistory'
