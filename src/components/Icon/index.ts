export { Icon, type IconProps, IconSize } from './Icon'
