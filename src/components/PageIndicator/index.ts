export { PageIndicator, type PageIndicatorProps } from './PageIndicator'
export { $pageIndicator } from './styles'
