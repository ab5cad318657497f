export { ColorHexPicker } from './ColorHexPicker'
export { ColorSwatchSelect } from './ColorSwatchSelect'
export { PresetColorPicker } from './PresetColorPicker'
export { ColorFilterTabKeys, colorPickerRoutes } from './tabs'
