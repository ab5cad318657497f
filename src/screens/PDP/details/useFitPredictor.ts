import { useState } from 'react'
import { useDidAppearEvent } from '@/navigation/focus'
import { type FitPredictorWidgetResponse, fitPredictorDataSource } from '@/services/fitPredictor'
import type { ProductOption, ProductRecord, SelectedOption } from '@/types'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results/newest'

/** The advice on sizes, asked for anew each time the screen comes into view. */
export function useFitPredictor(
  product: ProductRecord,
  sizeOption: ProductOption,
  selectedOptions: Record<string, SelectedOption>,
  userId?: string,
) {
  const [result, setResult] = useState<FitPredictorWidgetResponse>()
  const [newest] = useState(createNewest)

  const ask = async () => {
    const isNewest = newest.start()
    const [, size] = Object.entries(selectedOptions).find(([id]) => id.toLowerCase().includes('size')) ?? []
    const sizes = sizeOption.values.map(({ name }) => name)
    try {
      const answer = await fitPredictorDataSource.widget(product, userId, size?.value, sizes)
      if (isNewest()) setResult(answer)
    } catch (error) {
      reportError(error)
      if (isNewest()) setResult(undefined)
    }
  }
  useDidAppearEvent(() => {
    ask()
  })
  return result
}
