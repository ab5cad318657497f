export { Favorites } from './Favorites'
