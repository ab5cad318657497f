export { WebView } from './WebView'
