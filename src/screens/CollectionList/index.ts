export { CollectionList } from './CollectionList'
