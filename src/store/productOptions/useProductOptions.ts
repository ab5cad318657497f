import { useState } from 'react'
import { shopifyDataSource } from '@/services/shopify'
import type { OptionValue, ProductOption, ProductPreselection, ProductRecord, SelectedOption } from '@/types'
import { atMost, createSingleRun, noop, type SingleRun } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import { isColorOption, isSizeOption } from '@/utils/products'
import { useAPIResultState } from '@/utils/results'
import { useProductQty } from './useProductQty'
import {
  type ChosenVariant,
  findChosenVariant,
  findExactVariant,
  type OptionChoice,
  selectVariant,
  toChoice,
  withPicturesOf,
} from './variants'

/** How long a shopper waits to hear what was refused, in case that the product itself will say it (ms) */
const kRefreshTime = 2000

/** Which variant of a product is chosen, and how many of it. One product view has one such state. */
export type ProductOptionsState = ReturnType<typeof useProductQty> & {
  product?: ProductRecord
  selectedVariant?: ChosenVariant
  /** The values of the chosen variant, by the ids of their options. */
  selectedOptions: OptionChoice
  colorOption?: ProductOption
  sizeOption?: ProductOption
  otherOptions?: ProductOption[]
  /** All options are chosen, and what they stand for cannot be bought. */
  isSelectedVariantSoldOut: boolean
  /** The option whose sheet is open. */
  openSelector?: ProductOption
  /** The option whose sheet opens once the open one has closed. */
  nextOptionModal?: ProductOption
  setSelectedVariant: (variant: ChosenVariant) => void
  setSelectedOptions: (choice: OptionChoice | SelectedOption[]) => void
  setOption: (option: SelectedOption) => void
  /** Whether the value, beside the other chosen ones, leaves something to buy. */
  getOptionAvailability: (optionId: string, value: OptionValue) => boolean
  /** When an option still has to be chosen, opens its sheet and answers true. */
  checkForMissingOption: () => boolean
  setOptionSelector: (option: ProductOption) => void
  closeOptionSelector: () => void
  setNextOptionModal: (option?: ProductOption) => void
  /** Reads the product again; what is chosen stays so. Answers whether the view now shows that as sold out. */
  refreshProduct: () => Promise<boolean>
  /** All purchases of the view go through here: while one runs, others are ignored. */
  runPurchase: SingleRun
  /** A purchase runs. Until it is answered, what is chosen cannot be changed. */
  isBuying: boolean
}

export function useProductOptions(
  autoSelect: boolean,
  given?: ProductRecord,
  initialVariant?: ChosenVariant,
  preselection?: ProductPreselection,
  quantity = 1,
  itemId?: string,
): ProductOptionsState {
  const [{ value: refreshed }, run] = useAPIResultState<{ given: ProductRecord; product: ProductRecord }>()
  const fresh = refreshed?.given === given ? refreshed?.product : undefined
  const product = fresh ?? given
  const [chosen, setSelectedVariant] = useSelectedVariant(
    autoSelect ? given : undefined,
    preselection,
    initialVariant,
  )
  const selectedVariant = fresh ? sameChoice(chosen, fresh) : chosen
  const [openSelector, setOpenSelector] = useState<ProductOption>()
  const [nextOptionModal, setNextOptionModal] = useState<ProductOption>()
  const [runAlone] = useState(createSingleRun)
  const [isBuying, setIsBuying] = useState(false)
  const quantities = useProductQty(product, selectedVariant, quantity, itemId)

  const { colorOption, sizeOption, otherOptions } = groupOptions(product?.options)
  const selectedOptions = toChoice(selectedVariant?.optionValues)
  const choose = isBuying ? noop : setSelectedVariant
  const setSelectedOptions = (choice: OptionChoice | SelectedOption[]) =>
    choose(findChosenVariant(product?.variants ?? [], Array.isArray(choice) ? toChoice(choice) : choice))

  const refresh = async (known: ProductRecord) => {
    const newer = await shopifyDataSource.fetchProduct(known.id)
    return { given: known, product: withPicturesOf(known, newer) }
  }

  return {
    ...quantities,
    product,
    selectedVariant,
    selectedOptions,
    colorOption,
    sizeOption,
    otherOptions,
    isSelectedVariantSoldOut: isSoldOut(selectedVariant, product),
    openSelector,
    nextOptionModal,
    setQuantitySelected: isBuying ? noop : quantities.setQuantitySelected,
    setSelectedVariant: choose,
    setSelectedOptions,
    setOption: (option) => setSelectedOptions({ ...selectedOptions, [option.name]: option }),
    getOptionAvailability: (optionId, value) => isValueAvailable(product, selectedOptions, optionId, value),
    checkForMissingOption() {
      const missing = [sizeOption, ...(otherOptions ?? [])].find(
        (option) => option && !selectedOptions[option.id],
      )
      if (!missing) return false
      if (openSelector) setNextOptionModal(missing)
      setOpenSelector(openSelector ? undefined : missing)
      return true
    },
    setOptionSelector: isBuying ? noop : setOpenSelector,
    closeOptionSelector: () => setOpenSelector(undefined),
    setNextOptionModal,
    async refreshProduct() {
      if (!given) return false
      const reading = run(refresh(given)).then(({ product: newer }) =>
        isSoldOut(sameChoice(selectedVariant, newer), newer),
      )
      return (await atMost(reading.catch(reportError), kRefreshTime)) ?? false
    },
    runPurchase(work) {
      const running = runAlone(work)
      if (!running) return undefined
      setIsBuying(true)
      return running.finally(() => setIsBuying(false))
    },
    isBuying,
  }
}

const isSoldOut = (variant?: ChosenVariant, product?: ProductRecord) =>
  !!variant && !variant.available && variant.optionValues.length === product?.options?.length

/** What was chosen, as a newer record of its product has it. */
const sameChoice = (variant: ChosenVariant | undefined, { variants = [] }: ProductRecord) =>
  variant && findChosenVariant(variants, toChoice(variant.optionValues))

/** Follows the product, when there is one to choose from; otherwise keeps the variant that it was given. */
function useSelectedVariant(
  product: ProductRecord | undefined,
  preselection: ProductPreselection | undefined,
  initialVariant: ChosenVariant | undefined,
) {
  const [source, setSource] = useState({ product, preselection })
  const [variant, setVariant] = useState(() =>
    product ? selectVariant(product, preselection) : initialVariant,
  )
  // Decided while drawing: the page must not show another variant first.
  if (source.product !== product || !isEqual(source.preselection, preselection)) {
    setSource({ product, preselection })
    if (product) setVariant(selectVariant(product, preselection))
  }
  return [variant, setVariant] as const
}

function groupOptions(options: readonly ProductOption[] = []) {
  const colorOption = options.find(isColorOption)
  const sizeOption = options.find((option) => option !== colorOption && isSizeOption(option))
  const others = options.filter((option) => option !== colorOption && option !== sizeOption)
  return { colorOption, sizeOption, otherOptions: others.length ? others : undefined }
}

function isValueAvailable(
  product: ProductRecord | undefined,
  selected: OptionChoice,
  optionId: string,
  { value, available }: OptionValue,
) {
  if (!product?.variants) return false
  const trial = { ...selected, [optionId]: { name: optionId, value } }
  const exact = findExactVariant(product.variants, trial)
  if (exact) return Boolean(exact.available)
  return Object.keys(trial).length !== product.options?.length && available !== false
}
