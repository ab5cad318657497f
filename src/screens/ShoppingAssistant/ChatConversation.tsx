import { StyleSheet, View } from 'react-native'
import { Announcement, Text } from '@/components'
import { CollapsibleText } from '@/features/listing'
import { ProductCarousel } from '@/features/product/tile'
import { ScreenName, useAppNavigation, useProductNavigator } from '@/navigation'
import { spacing, textStyle } from '@/theme'
import { ChatAnimation } from './ChatAnimation'
import { $chat } from './styles'
import type { ChatHistoryItem } from './useChatHistory'

type Props = { history: ChatHistoryItem[]; loading: boolean }

export const ChatConversation = ({ history, loading }: Props) => (
  <>
    <View style={$conversation.exchanges}>
      {history.map((item) => (
        <Exchange key={item.id} item={item} />
      ))}
    </View>
    {loading && <ChatAnimation isFirstLoad={history.length === 1} />}
  </>
)

function Exchange({ item: { question, answer, products, followUp, searchTerm } }: { item: ChatHistoryItem }) {
  const { push } = useAppNavigation()
  const openProduct = useProductNavigator()
  const viewAll = () =>
    push(ScreenName.ProductIndex, {
      title: searchTerm,
      term: searchTerm,
      query: { keyword: searchTerm, vectorizeTerm: true },
    })
  return (
    <View style={$conversation.exchange}>
      <View style={$chat.inset}>
        <View style={[$chat.pill, $chat.askedPill]}>
          <Text type="bodyMedium" text={question} />
        </View>
      </View>
      <Announcement text={[answer, followUp].filter(Boolean).join('\n')} />
      {answer ? (
        <CollapsibleText
          text={answer}
          numberOfLines={3}
          linkStyle={textStyle.secondary}
          style={$chat.inset}
        />
      ) : null}
      {products?.length ? (
        <ProductCarousel
          data={products}
          hideFavoriteIndicator
          onItemPress={(product) => openProduct(product)}
          onFinalCardCta={searchTerm ? viewAll : undefined}
        />
      ) : null}
      {followUp ? <Text type="bodySm" text={followUp} style={$chat.inset} /> : null}
    </View>
  )
}

const $conversation = StyleSheet.create({ exchanges: { gap: 40 }, exchange: { gap: spacing.medium } })
