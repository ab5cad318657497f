/*
 * Offers the hooks for queries that take variables, mostly picture widths worked out from the
 * window. Hooks read the width through useAppSize, while the two request functions, which run
 * outside a component, read it through getAppSize. Where a query can be asked for early, one
 * helper builds the variables for both ways, so that the early request and the hook ask for the
 * same thing.
 */
import { getAppSize, useAppSize } from '@/platform/appSize'
import { landingPage } from './normalizers/landingPage'
import { azScreenBrands, azScreenDesigners, collectionScreen, homeScreen } from './normalizers/screens'
import { storefront, vendorSettings } from './normalizers/sellers'
import {
  BrandsScreenDocument,
  CollectionsDocument,
  DesignersScreenDocument,
  HomeScreenDocument,
  LandingPageDocument,
  type LandingPageQuery,
  StorefrontDocument,
  VendorDocument,
  type VendorQuery,
} from './sdk/generated/graphql'
import { askDatoEarly, useDatoQueryResult } from './useDatoQueryResult'

// Pictures come in the size that the window shows them in, so a turned phone asks anew.

const homeScreenWidths = (width: number) => ({ brandCardWidth: width / 2, promoCardWidth: width })

/**
 * For a window 400 wide this asks for brand cards of 200 and promo cards of 400, just as
 * useHomeScreenCms does at that width.
 */
export const requestHomeScreen = () => askDatoEarly(HomeScreenDocument, homeScreenWidths(getAppSize().width))

export function useHomeScreenCms() {
  const { width } = useAppSize()
  return useDatoQueryResult('useHomeScreenCms', HomeScreenDocument, homeScreen, {
    variables: homeScreenWidths(width),
  })
}

export function useBrandsScreen() {
  const { width } = useAppSize()
  return useDatoQueryResult('useBrandsScreen', BrandsScreenDocument, azScreenBrands, {
    variables: { brandCardWidth: width },
  })
}

/**
 * Cards here are half the window wide and cut to 2:3, while useBrandsScreen asks for the full
 * width and no aspect.
 */
export function useDesignersScreen() {
  const { width } = useAppSize()
  return useDatoQueryResult('useDesignersScreen', DesignersScreenDocument, azScreenDesigners, {
    variables: { brandCardWidth: width / 2, brandCardAspect: '2:3' },
  })
}

export function useCollectionsCms() {
  const { width } = useAppSize()
  return useDatoQueryResult('useCollectionsCms', CollectionsDocument, collectionScreen, {
    variables: { collectionCardAspect: '7:10', collectionCardWidth: width / 2 },
  })
}

/**
 * Looks first because landingPage throws on a missing record, which would turn an unknown page
 * into an error.
 */
const foundLandingPage = (answer: LandingPageQuery) => (answer.landingPage ? landingPage(answer) : null)

/** The value is null when there is no such page. */
export function useLandingPageCms(id?: string) {
  const { width } = useAppSize()
  // Without an id nothing is asked; the empty string only satisfies the type of the variable.
  return useDatoQueryResult('useLandingPageCms', LandingPageDocument, foundLandingPage, {
    variables: { id: id ?? '', screenWidth: width },
    enabled: Boolean(id),
  })
}

/**
 * Matches from the start: 'store-acme' and 'luxe-store-acme' pass, 'women-dresses' and
 * 'my-store-acme' don't. A missing id is tested as an empty string and fails.
 */
const isStorefrontId = (id?: string) => /^(luxe-)?store-/.test(id ?? '')

/**
 * Shared by requestStorefront and useStorefrontCms, so their variables can't drift apart.
 */
const storefrontVariables = (storefrontId: string, width: number) => ({
  storefrontId,
  bannerWidth: width / 2,
})

/**
 * Does nothing for an id that isn't a storefront's, which includes the empty default.
 */
export async function requestStorefront(id = '') {
  if (isStorefrontId(id)) await askDatoEarly(StorefrontDocument, storefrontVariables(id, getAppSize().width))
}

/** The header of a brand's storefront; nothing for any other category, and when it cannot be had. */
export function useStorefrontCms(storefrontId?: string) {
  const { width } = useAppSize()
  const result = useDatoQueryResult('useStorefrontCms', StorefrontDocument, storefront, {
    variables: storefrontVariables(storefrontId ?? '', width),
    enabled: isStorefrontId(storefrontId),
  })
  // Undefined covers both a query that is switched off and one that failed. A null value passes
  // through, so a reader can still tell that the storefront wasn't found or lacks a required part.
  return result.value === undefined && !result.loading ? undefined : result
}

/**
 * Null tells an unknown seller apart from one whose settings are all at their defaults.
 */
const foundVendor = ({ vendor }: VendorQuery) => (vendor ? vendorSettings(vendor) : null)

/** How a seller, known by its name, wants its products to be shown. */
export const useVendorCms = (vendorId?: string) =>
  useDatoQueryResult('useVendorCms', VendorDocument, foundVendor, {
    variables: { vendorId: vendorId ?? '' },
    enabled: Boolean(vendorId),
  })
