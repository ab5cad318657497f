export { renderListScrollView } from './listScrollView'
export { enableMouseScrolling, userScrollProps } from './scroll'
