import { use } from 'react'
import { ProductOptionsContext } from '@/store/productOptions'
import { ProductOptionButton } from './ProductOptionButton'

/** Whatever there is to choose besides color and size. */
export function OtherOptions() {
  const { otherOptions, selectedOptions, setOptionSelector } = use(ProductOptionsContext)
  return otherOptions?.map((option) => (
    <ProductOptionButton
      key={option.id}
      option={option}
      value={selectedOptions[option.id]}
      onPress={setOptionSelector}
    />
  ))
}
