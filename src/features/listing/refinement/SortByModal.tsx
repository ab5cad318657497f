import { StyleSheet } from 'react-native'
import { ModalComponent } from '@/components/ModalComponent'
import { SelectableList } from '@/components/SelectableList'
import { setQuerySort } from '@/services/partner/query'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import type { SortOption } from '@/types'
import type { SetQuery } from './types'

const kRowHeight = 72
const kHeaderHeight = 70

type SortByProps = {
  sortOptions: SortOption[]
  selectedSortOption?: SortOption
  /** Id of the option that is marked when the listing's order is none of them. */
  defaultSortOption: string
  setQuery: SetQuery
  onClose: () => void
}

export const SortByModal = ({ visible, ...props }: SortByProps & { visible: boolean }) => (
  <ModalComponent
    visible={visible}
    onRequestClose={props.onClose}
    canDragToDismiss
    withRoundCorners
    topBarTitleTx="filter.sortBy"
    topBarWithSeparator
    height={props.sortOptions.length * kRowHeight + kHeaderHeight}
  >
    <SortBy {...props} />
  </ModalComponent>
)

const SortBy = ({ sortOptions, selectedSortOption, defaultSortOption, setQuery, onClose }: SortByProps) => (
  <SelectableList
    items={sortOptions}
    selectedId={selectedSortOption?.id ?? defaultSortOption}
    onChange={(option) => {
      setQuery(setQuerySort(option))
      onClose()
    }}
    itemProps={{
      style: $sortBy.row,
      textStyle: typography.body,
      selectedTextStyle: typography.bodySemiBold,
    }}
  />
)

const $sortBy = StyleSheet.create({
  row: { height: kRowHeight, paddingLeft: 14, paddingRight: spacing.extraSmall, borderBottomWidth: 0 },
})
