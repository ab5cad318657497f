import { useState } from 'react'
import { Image, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { controls } from '@/platform/controls'
import { iconRegistry } from '@/theme/generated/pictures'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { getOffset, getShownPages, kCellStep } from './pages'
import { $historyPagination } from './styles'

const kSlide = { transitionProperty: 'transform' as const, transitionDuration: 115 }

type Props = { selectedPage: number; totalPages: number; changePage: (page: number) => void }

/** The page numbers under a long history; the caller loads the page that is chosen. */
export function HistoryPagination({ selectedPage, totalPages, changePage }: Props) {
  const [offset, setOffset] = useState(() => getOffset(selectedPage, totalPages))
  // Five cells and the arrows, with the usual margins, need 352 points.
  const isNarrow = useAppSize().width < 352

  const choose = (page: number) => {
    if (page < 1 || page > totalPages) return
    const shift = kCellStep * (page - selectedPage)
    if (offset !== undefined && totalPages <= 3) setOffset(offset + shift)
    changePage(page)
  }
  return (
    <View style={[$historyPagination.container, isNarrow && $historyPagination.narrow]}>
      <Arrow
        label={translate('a11y.pagination.prevPage')}
        visible={selectedPage > 1}
        isPrevious
        onPress={() => choose(selectedPage - 1)}
      />
      <Animated.View
        style={[$historyPagination.cells, { transform: [{ translateX: -(offset ?? 0) }] }, kSlide]}
      >
        {getShownPages(selectedPage, totalPages).map((page) => (
          <Touchable
            key={page}
            accessibilityLabel={translate('a11y.pagination.openPage', { page })}
            {...controls.selectedState(page === selectedPage)}
            onPress={() => choose(page)}
            style={[$historyPagination.cell, page === selectedPage && $historyPagination.selectedCell]}
          >
            <Text text={String(page)} />
          </Touchable>
        ))}
      </Animated.View>
      <Arrow
        label={translate('a11y.pagination.nextPage')}
        visible={selectedPage < totalPages}
        onPress={() => choose(selectedPage + 1)}
      />
    </View>
  )
}

type ArrowProps = { label: string; visible: boolean; isPrevious?: boolean; onPress: () => void }

/** Keeps its place when there is no further page, so that the numbers don't move. */
const Arrow = ({ label, visible, isPrevious, onPress }: ArrowProps) => (
  <Touchable
    accessibilityLabel={label}
    activeOpacity={0.5}
    hitSlop="auto"
    disabled={!visible}
    onPress={onPress}
    style={$historyPagination.arrow}
  >
    {visible && (
      <Image source={iconRegistry.chevronRight12Px} style={isPrevious && $historyPagination.previous} />
    )}
  </Touchable>
)
