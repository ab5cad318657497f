export { TrackingInfoWebView } from './TrackingInfoWebView'
