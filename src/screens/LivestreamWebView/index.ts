export { LivestreamWebView } from './LivestreamWebView'
