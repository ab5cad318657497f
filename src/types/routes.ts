import type { SelectedOption } from './commerce'

/** The choice with which a product page starts: a variant's id, or options by themselves or by their id. */
export type ProductPreselection = string | SelectedOption[] | Record<string, SelectedOption>

export type PDPRouteParams = {
  productId: string
  title?: string
  /** What recommended the product */
  nostoRef?: string | string[]
  preselection?: ProductPreselection
}
