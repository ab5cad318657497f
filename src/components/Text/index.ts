export { $sizeStyles } from './sizeStyles'
export { IsInText, Text, type TextProps } from './Text'
