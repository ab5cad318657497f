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

/** How the quick view of a product was left. */
export enum ProductDetailsModalCallback {
  AddToBag,
  PDP,
}

export type ProductDetailsResult = {
  callback: ProductDetailsModalCallback
  /** What was chosen, for the product page to start with */
  preselection?: SelectedOption[]
}
