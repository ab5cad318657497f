import { asText, readList, type Served } from '@/utils/answers'

/** The last day on which an order can be returned; absent when it cannot. */
export type ReturnBoundary = { maxReturnDate?: string }
export type ReturnsShop = {
  name: string
  email?: string
  addresses: { city?: string; provinceCode?: string }[]
}

export const returnBoundary = (served: Served): ReturnBoundary => ({
  maxReturnDate: asText(served.maxReturnDate),
})

/** A seller without a name of its own is called by the one that it was asked for. */
export const returnsShop = (served: Served, shopId: string): ReturnsShop => ({
  name: asText(served.name) || shopId,
  email: asText(served.email),
  addresses: readList(served.addresses, ({ city, provinceCode }: Served) => ({
    city: asText(city),
    provinceCode: asText(provinceCode),
  })),
})
