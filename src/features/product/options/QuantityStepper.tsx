import { use } from 'react'
import { Stepper } from '@/components/Stepper'
import { ProductOptionsContext } from '@/store/productOptions'

/** How many pieces are wanted. While they are being bought, that stays so. */
export function QuantityStepper() {
  const { quantitySelected, quantityLimit, setQuantitySelected, isBuying } = use(ProductOptionsContext)
  return (
    <Stepper
      count={quantitySelected}
      minQty={isBuying ? quantitySelected : 1}
      maxQty={isBuying ? quantitySelected : quantityLimit}
      onChange={setQuantitySelected}
    />
  )
}
