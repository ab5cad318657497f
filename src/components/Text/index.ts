export { $sizeStyles } from './sizeStyles'
export { Text, type TextProps } from './Text'
