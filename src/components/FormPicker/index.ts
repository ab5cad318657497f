export { FormPicker as default } from './FormPicker'
