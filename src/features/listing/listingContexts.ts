import { createContext } from 'react'
import type { PIPItemProps } from '@/features/product/tile'
import { kDefaultSortOption } from '@/services/partner/query'
import type { PIPHeaderProps } from './PIPHeader'

// A list keeps its header and its tiles only as long as their components stay the same: what a listing adds to what the
// list hands them comes this way.

export type HeaderSettings = Omit<
  PIPHeaderProps,
  'commerceData' | 'commerceDataLoading' | 'productQuery' | 'setQuery'
>
export const HeaderSettingsContext = createContext<HeaderSettings>({
  defaultSortOption: kDefaultSortOption.id,
  navTitleMap: {},
})

export type TileSettings = Pick<PIPItemProps, 'selectedColor' | 'onPress' | 'onFindSimilar'>
export const TileSettingsContext = createContext<TileSettings>({})
