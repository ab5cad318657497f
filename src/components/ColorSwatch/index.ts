export { $colorSwatch, ColorSwatch } from './ColorSwatch'
