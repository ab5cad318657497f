export { $link, Link, type LinkProps } from './Link'
