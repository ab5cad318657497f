import type { ReactElement, Ref } from 'react'
import { FlatList, type FlatListProps } from 'react-native'
import { dataKeyExtractor } from '@/utils/lists'

type Props = Omit<FlatListProps<ReactElement>, 'renderItem' | 'keyExtractor'> & {
  ref?: Ref<FlatList<ReactElement>>
}

/** A list whose rows are finished elements, each with a key of its own. */
export const ElementFlatList = (props: Props) => (
  <FlatList {...props} keyExtractor={dataKeyExtractor} renderItem={({ item }) => item} />
)
