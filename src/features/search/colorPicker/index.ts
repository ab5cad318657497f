export { ColorHexPicker } from './ColorHexPicker'
export { ColorSwatchPicker } from './ColorSwatchPicker'
export { ColorSwatchSelect } from './ColorSwatchSelect'
export { ColorFilterTabKeys, colorPickerRoutes } from './tabs'
