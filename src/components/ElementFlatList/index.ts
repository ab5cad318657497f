export { ElementFlatList } from './ElementFlatList'
