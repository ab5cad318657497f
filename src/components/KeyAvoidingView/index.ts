export { KeyAvoidingView, type KeyAvoidingViewProps } from './KeyAvoidingView'
export { KeyAvoidingViewContext } from './KeyAvoidingViewContext'
