export { FitPredictorDataSource, fitPredictorDataSource } from './FitPredictorDataSource'
export type { FitPredictorWidgetResponse } from './normalizers'
export { addToCartQuery, authToken, widgetQuery } from './queries'
