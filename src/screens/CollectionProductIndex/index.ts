export { CollectionProductIndex } from './CollectionProductIndex'
