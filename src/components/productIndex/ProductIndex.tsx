import { useState } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics/featureFlags'
import { ScreenName } from '@/navigation/names'
import { useFindSimilarNavigator } from '@/navigation/openers'
import { useRouteData } from '@/navigation/routeData'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useStorefrontCms } from '@/services/dato/sizedQueries'
import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import { isImageSearchQueryType, onlyValueRefinement, sortByProperties } from '@/services/partner/query'
import { getPipTitle } from '@/store/productIndex/getPipTitle'
import { useProductIndex } from '@/store/productIndex/useProductIndex'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import {
  type CommerceData,
  type CommerceDataSource,
  type ProductIndexQuery,
  type ProductRecord,
  SearchFacet,
  type SwatchColor,
} from '@/types'
import { reportError } from '@/utils/errors'
import { BackToTopComponent } from '../BackToTop'
import type { ProductIndexSlotProps } from '../commerceData'
import { FadingTopBar, kTopBarBaseHeight } from '../FadingTopBar'
import type { GridProps } from '../Grid'
import { PIPItem } from '../product/PIPItem'
import { $productCell } from '../product/styles'
import { type ComponentProp, renderComponentProp } from '../renderComponentProp'
