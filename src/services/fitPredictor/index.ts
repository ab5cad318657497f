export {
  FitPredictorDataSource,
  type FitPredictorWidgetResponse,
  fitPredictorDataSource,
} from './FitPredictorDataSource'
export { addToCartQuery, authToken, widgetQuery } from './queries'
