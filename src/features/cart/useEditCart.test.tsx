import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { ProductOptionsContext, type ProductOptionsState } from '@/store/productOptions'
import { appStore } from '@/store/store'
import type { CartItemRecord } from '@/types'
import { createSingleRun } from '@/utils/async'
import { useEditCart } from './useEditCart'

test('a choice that no variant has is not reported as saved', async () => {
  const options = {
    selectedVariant: { optionValues: [], available: false },
    quantitySelected: 1,
    checkForMissingOption: () => false,
    runPurchase: createSingleRun(),
  } as unknown as ProductOptionsState
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={appStore}>
      <ProductOptionsContext value={options}>{children}</ProductOptionsContext>
    </Provider>
  )
  const afterSave = jest.fn()
  const { result } = await renderHook(() => useEditCart(afterSave), { wrapper })
  await result.current.save({ product: { id: '101' } } as CartItemRecord)
  expect(afterSave).not.toHaveBeenCalled()
})
