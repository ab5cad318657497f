import { StyleSheet } from 'react-native'
import { Grid, LoadFailure, ScreenWrapper } from '@/components'
import { CollectionCard, ColumnsGhost, kCollectionCardAspect } from '@/features/catalog'
import { makeScreen, ScreenName, useAppNavigation } from '@/navigation'
import { useCollectionsCms } from '@/services/dato'
import { spacing } from '@/theme'
import type { CollectionCardItem } from '@/types'

/** Every collection of the editors. */
function CollectionListScreen() {
  const { push } = useAppNavigation()
  const { value: collections, loading, error, refetch } = useCollectionsCms()
  const open = ({ collectionId }: CollectionCardItem) =>
    push(ScreenName.CollectionProductIndex, { categoryId: collectionId })
  return (
    <ScreenWrapper disableScroll>
      {error && !collections ? (
        <LoadFailure onRetry={refetch} />
      ) : (
        <Grid
          data={collections}
          renderItem={({ item }) => <CollectionCard category={item} onPress={open} style={kCardMargins} />}
          ListEmptyComponent={
            loading ? (
              <ColumnsGhost rows={3} aspectRatio={kCollectionCardAspect} {...kCardMargins} />
            ) : undefined
          }
          contentContainerStyle={$collectionList.grid}
        />
      )}
    </ScreenWrapper>
  )
}

export const CollectionList = makeScreen(CollectionListScreen)

const kCardMargins = { margin: spacing.tiny, marginVertical: spacing.extraSmall }

const $collectionList = StyleSheet.create({
  grid: { paddingHorizontal: spacing.small, paddingBottom: spacing.medium },
})
