import type {
  ProductOption,
  ProductPreselection,
  ProductRecord,
  SelectedOption,
  VariantRecord,
} from '@/types'
import { isColorOption } from '@/utils/products'

/** Chosen values by the ids of their options. */
export type OptionChoice = Record<string, SelectedOption>

/**
 * A variant of the product, or a choice of options that does not stand for exactly one. Such a choice has
 * no `id` and cannot be bought; `baseVariantId` names the variant whose prices it shows.
 */
export type ChosenVariant = Omit<VariantRecord, 'id'> & { id?: string; baseVariantId?: string }

type Variants = readonly VariantRecord[]

export const toChoice = (options: readonly SelectedOption[] = []): OptionChoice =>
  Object.fromEntries(options.map((option) => [option.name, option]))

/** The newer record with the pictures that are shown: in another size they would be loaded, and looked for, anew. */
export const withPicturesOf = (known: ProductRecord, newer: ProductRecord): ProductRecord => ({
  ...newer,
  images: known.images,
  variants: newer.variants?.map((variant) => ({
    ...variant,
    images: known.variants?.find(({ id }) => id === variant.id)?.images ?? variant.images,
  })),
})

/** The variants that agree with the choice on every option that it names. */
export const findVariantCandidates = (variants: Variants, choice: OptionChoice): VariantRecord[] =>
  variants.filter(({ optionValues }) =>
    Object.values(choice).every(({ name, value }) =>
      optionValues.some((option) => option.name === name && option.value === value),
    ),
  )

/** The variant that has the chosen value of every one of its options. */
export const findExactVariant = (variants: Variants, choice: OptionChoice): VariantRecord | undefined =>
  findVariantCandidates(variants, choice).find(
    ({ optionValues }) => optionValues.length === Object.keys(choice).length,
  )

function findCheapest(variants: Variants) {
  const forSale = variants.filter(({ available }) => available)
  return (forSale.length ? forSale : variants).reduce<VariantRecord | undefined>(
    (best, variant) => (best?.price && !variant.price?.value.lt(best.price.value) ? best : variant),
    undefined,
  )
}

/** Stands for a choice that is incomplete, or that no variant has. */
export function createMockVariant(choice: OptionChoice, candidates: Variants): ChosenVariant {
  const base = findCheapest(candidates)
  return {
    optionValues: Object.values(choice),
    available: false,
    baseVariantId: base?.id,
    price: base?.price,
    originalPrice: base?.originalPrice,
    priceDiscount: base?.priceDiscount,
    images: base?.images,
  }
}

export function findChosenVariant(variants: Variants, choice: OptionChoice): ChosenVariant {
  const candidates = findVariantCandidates(variants, choice)
  const [only] = candidates
  return only && candidates.length === 1 ? only : createMockVariant(choice, candidates)
}

/** What is sure without asking: the color that is seen first, and options that leave no choice. */
const obviousChoice = (options: readonly ProductOption[] = []) =>
  toChoice(
    options.flatMap((option) => {
      const [first] = option.values
      const isObvious = first && (option.values.length === 1 || isColorOption(option))
      return isObvious ? [{ name: option.id, value: first.value }] : []
    }),
  )

/** What a product view starts with: what its opener asks for, else the first variant that is for sale. */
export function selectVariant(
  { variants = [], options }: ProductRecord,
  preselection?: ProductPreselection,
): ChosenVariant {
  if (typeof preselection === 'object') {
    return findChosenVariant(variants, Array.isArray(preselection) ? toChoice(preselection) : preselection)
  }
  return (
    variants.find(({ id }) => id === preselection) ??
    variants.find(({ available }) => available) ??
    findChosenVariant(variants, obviousChoice(options))
  )
}
