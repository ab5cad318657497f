import { useState } from 'react'
import { branch } from '@/analytics'
import { productWebAddress } from '@/analytics/branch'
import { share } from '@/platform/share'
import type { ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'

/** Hands the link of a product to the system's share sheet. */
export function useShareProduct(product: ProductRecord) {
  const [isSharing, setIsSharing] = useState(false)
  return async () => {
    if (isSharing) return
    setIsSharing(true)
    const url = await branch.getProductShareUrl(product).catch((error) => {
      reportError(error)
      return productWebAddress(product)
    })
    await branch.shareProduct(product).catch(reportError)
    await share({ title: url, url }).catch(reportError)
    setIsSharing(false)
  }
}
