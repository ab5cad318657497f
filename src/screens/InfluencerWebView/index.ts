export { InfluencerWebView } from './InfluencerWebView'
