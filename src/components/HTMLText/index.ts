export { HTMLText, type HTMLTextProps } from './HTMLText'
export { decodeEntities } from './parseMarkup'
