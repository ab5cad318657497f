import { isValueOf, PredictionType } from '@/types'
import { asText, type Served } from '@/utils/answers'

/** Which size to take. Without `product.supported` or `webview` there is no advice. */
export type FitPredictorWidgetResponse = {
  product: { supported: boolean }
  /** A page where the shopper can say more about their size */
  webview?: { url: string }
  prediction?: {
    type: PredictionType
    size?: string
    /** "true_to_size", "runs_large" or "runs_small" */
    sud?: string
  }
}

function prediction({ type, size, sud }: Served = {}): FitPredictorWidgetResponse['prediction'] {
  const advice = { size: asText(size), sud: asText(sud) }
  // The best size has to be named.
  const isUsable = isValueOf(PredictionType, type) && (type !== PredictionType.size || advice.size)
  return isUsable ? { type, ...advice } : undefined
}

export function fitPredictorWidget(served: Served): FitPredictorWidgetResponse {
  const url = asText(served?.webview?.url)
  return {
    product: { supported: served?.product?.supported === true },
    webview: url ? { url } : undefined,
    prediction: prediction(served?.prediction ?? undefined),
  }
}
