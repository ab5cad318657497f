export { Button, type ButtonProps } from './Button'
export { $button, ButtonType, buttonTypeSpinnerColor } from './styles'
