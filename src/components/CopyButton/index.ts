export { CopyButton } from './CopyButton'
export { $copyButton } from './styles'
