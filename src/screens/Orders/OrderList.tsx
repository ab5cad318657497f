import { FlashList } from '@shopify/flash-list'
import { EmptyState, SearchBar, useRefreshControl } from '@/components'
import { translate } from '@/i18n'
import { illustrations } from '@/theme'
import type { OrderRecord } from '@/types'
import { OrderItem } from './OrderItem'
import { $orders } from './styles'
import { useOrderSearch } from './useOrderSearch'

type Props = {
  orders: readonly OrderRecord[]
  onOrderPress: (order: OrderRecord) => void
  onRefresh: () => Promise<unknown>
}

export function OrderList({ orders, onOrderPress, onRefresh }: Props) {
  const { searchInput, keyword, search, found } = useOrderSearch(orders)
  const [refreshControl] = useRefreshControl(onRefresh)
  return (
    <>
      <SearchBar
        placeholder={translate('myOrders.searchAllOrders')}
        inputProps={{ returnKeyType: 'done' }}
        onChange={search}
        onCancel={() => search('')}
        style={$orders.search}
      />
      {found.length > 0 ? (
        <FlashList
          key={keyword} // each search shows its first order
          data={found}
          keyExtractor={(order, position) => order.orderId || String(position)}
          renderItem={({ item }) => <OrderItem order={item} onPress={onOrderPress} />}
          // A new order is to come into view, not to be put above it.
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl}
        />
      ) : (
        <EmptyState
          picture={searchInput ? illustrations.emptySearch : illustrations.emptyOrders}
          tx={searchInput ? 'myOrders.noResults' : 'orderCarousel.noOrders'}
          txOptions={{ keyword: searchInput }}
        />
      )}
    </>
  )
}
