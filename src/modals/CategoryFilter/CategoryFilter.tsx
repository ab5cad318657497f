import { ScrollView, StyleSheet, View } from 'react-native'
import { TopBar } from '@/components'
import { ClearButton, FilterRow, type SetQuery } from '@/features/listing/refinement'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { setQueryFilter } from '@/services/partner/query'
import { iconRegistry, spacing, utilityStyles } from '@/theme'
import { type NavMenuNode, SearchFacet } from '@/types'
import { useStackReducer } from './useStackReducer'

type Props = ModalProps & {
  /** All categories */
  navMenu?: NavMenuNode
  /** The listing's own category */
  fromCategoryLink?: string
  setQuery: SetQuery
}

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.CategoryFilter]: Props
  }
}

function CategoryFilterModal({ navMenu, fromCategoryLink, setQuery, resolve }: Props) {
  const [opened, dispatch] = useStackReducer<NavMenuNode>()
  const start = navMenu?.children?.find(({ handle }) => handle === fromCategoryLink) ?? navMenu
  // A level with a single entry is no choice: the list begins below it.
  const root = start?.children?.length === 1 ? start.children[0] : start
  const level = opened ?? root
  const hasAllRow = opened !== undefined || root?.handle !== start?.handle

  const choose = (handles: string[]) => {
    setQuery(setQueryFilter(SearchFacet.category, handles))
    resolve()
  }
  const apply = ({ handle }: NavMenuNode) => {
    if (handle) choose([handle])
  }
  const allTitle = translate('filter.allCategory', { category: level?.title })
  return (
    <>
      <TopBar
        title={opened?.title || translate('filter.category')}
        leftIcon={opened && iconRegistry.back}
        onPressLeftIcon={() => (opened ? dispatch({ type: 'pop' }) : resolve())}
        withGrabber
        withSeparator
      />
      <ScrollView key={level?.handle} style={utilityStyles.flex}>
        {level && hasAllRow && (
          <FilterRow
            title={allTitle}
            accessibilityLabel={translate('a11y.product.filter', { title: allTitle })}
            onPress={() => apply(level)}
          />
        )}
        {level?.children?.map((node, position) => {
          const { title, children = [] } = node
          const leadsOn = children.length > 0
          return (
            <FilterRow
              key={node.handle ?? position}
              title={title}
              accessibilityLabel={translate(leadsOn ? 'a11y.product.openCategory' : 'a11y.product.filter', {
                title,
              })}
              leadsOn={leadsOn}
              onPress={() => (leadsOn ? dispatch({ type: 'push', value: node }) : apply(node))}
            />
          )
        })}
      </ScrollView>
      <View style={$categoryFilter.clear}>
        <ClearButton onPress={() => choose([])} />
      </View>
    </>
  )
}

const $categoryFilter = StyleSheet.create({ clear: { paddingVertical: spacing.large } })

export const CategoryFilter = makeModal(CategoryFilterModal)
