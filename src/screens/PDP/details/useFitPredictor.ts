import { useId } from 'react'
import { ifAgreed } from '@/analytics'
import { useDidAppearEvent } from '@/navigation/focus'
import { fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductOption, ProductRecord, SelectedOption } from '@/types'
import { useRecord } from '@/utils/results'

/** The advice on sizes, asked for anew each time the screen comes into view. */
export function useFitPredictor(
  product: ProductRecord,
  sizeOption: ProductOption,
  selectedOptions: Record<string, SelectedOption>,
  userId?: string,
) {
  const [, size] = Object.entries(selectedOptions).find(([id]) => id.toLowerCase().includes('size')) ?? []
  const sizes = sizeOption.values.map(({ name }) => name)
  // It goes by what is chosen on this page when it is asked for.
  const [{ value: advice, error }, reload] = useRecord(
    ['fit advice', useId(), product.id],
    () => fitPredictorDataSource.widget(product, ifAgreed(userId), size?.value, sizes),
    { isOnDemand: true },
  )
  useDidAppearEvent(reload)
  // The advice before a failure may be about another size.
  return error ? undefined : advice
}
