import { ifAgreed } from '@/analytics'
import { useDidAppearEvent } from '@/navigation/focus'
import { type FitPredictorWidgetResponse, fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductOption, ProductRecord, SelectedOption } from '@/types'
import { reportError } from '@/utils/errors'
import { useReading } from '@/utils/results'

/** The advice on sizes, asked for anew each time the screen comes into view. */
export function useFitPredictor(
  product: ProductRecord,
  sizeOption: ProductOption,
  selectedOptions: Record<string, SelectedOption>,
  userId?: string,
) {
  const [{ value: result, error }, read] = useReading<FitPredictorWidgetResponse>()

  const ask = () => {
    const [, size] = Object.entries(selectedOptions).find(([id]) => id.toLowerCase().includes('size')) ?? []
    const sizes = sizeOption.values.map(({ name }) => name)
    const request = () => fitPredictorDataSource.widget(product, ifAgreed(userId), size?.value, sizes)
    read(request).catch(reportError)
  }
  useDidAppearEvent(ask)
  // The advice before a failure may be about another size.
  return error ? undefined : result
}
