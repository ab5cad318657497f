import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { ErrorAlertMessage } from '@/components/ErrorAlertMessage'
import { HistoryPagination } from '@/components/HistoryPagination'
import { LoadFailure } from '@/components/LoadFailure'
import { ModalComponent } from '@/components/ModalComponent'
import { renderInOrder } from '@/components/renderInOrder'
import { Spinner, SpinnerColorType } from '@/components/Spinner'
import { Text } from '@/components/Text'
import { TopBar } from '@/components/TopBar'
import type { TxKey } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { $historyFrame } from './styles'
import type { PagedHistory } from './usePagedHistory'

type Props<T> = {
  title: string
  onBack: () => void
  history: PagedHistory<T>
  /** `showInfo` opens the sheet with the pending notice. */
  renderEntry: (entry: T, showInfo: () => void) => ReactNode
  pendingNoticeTx: TxKey
  /** Stands under the entries. */
  note?: ReactNode
  /** Takes the place of entries and note in a history without any. */
  emptyTx?: TxKey
}

/** The whole of a modal that pages through a history. */
export function HistoryFrame<T>({
  title,
  onBack,
  history,
  renderEntry,
  pendingNoticeTx,
  note,
  emptyTx,
}: Props<T>) {
  const [isInfoVisible, setInfoVisible] = useState(false)
  const { entries, page, totalPages, loading, hasFailed, reload, handlePageChange } = history

  const renderBody = () => {
    if (loading) {
      return (
        <View style={$historyFrame.middle}>
          <Spinner color={SpinnerColorType.dark} containerStyle={$historyFrame.spinner} />
        </View>
      )
    }
    if (!entries) return <LoadFailure onRetry={reload} />
    const isEmpty = entries.length === 0
    if (isEmpty && totalPages === 0 && emptyTx) {
      return (
        <View style={$historyFrame.middle}>
          <Text center tx={emptyTx} />
        </View>
      )
    }
    return (
      <ScrollView tabIndex={0} contentContainerStyle={$historyFrame.content}>
        {/* None of a page's entries may be readable. */}
        {(hasFailed || (isEmpty && totalPages > 0)) && (
          <ErrorAlertMessage containerStyle={$historyFrame.failure} />
        )}
        {renderInOrder(entries, (entry) => renderEntry(entry, () => setInfoVisible(true)))}
        {note && <View style={$historyFrame.note}>{note}</View>}
        {totalPages > 1 && (
          <View style={$historyFrame.pages}>
            <HistoryPagination selectedPage={page} totalPages={totalPages} changePage={handlePageChange} />
          </View>
        )}
      </ScrollView>
    )
  }

  return (
    <>
      <TopBar leftIcon={iconRegistry.arrowBack} onPressLeftIcon={onBack} title={title} withSeparator />
      {renderBody()}
      <ModalComponent
        visible={isInfoVisible}
        height={160}
        canDragToDismiss
        withRoundCorners
        onRequestClose={() => setInfoVisible(false)}
      >
        <View style={$historyFrame.middle}>
          <Text center tx={pendingNoticeTx} />
        </View>
      </ModalComponent>
    </>
  )
}
