import { ScrollView, StyleSheet } from 'react-native'
import { Analytics } from '@/analytics'
import { ImageCTA, ScreenWrapper } from '@/components'
import { ShoppingAssistantHint } from '@/features/search'
import { translate } from '@/i18n'
import { makeScreen, ScreenName, useAppNavigation, useHeaderRightUpdater } from '@/navigation'
import { useShoppingAssistantPromptsCms } from '@/services/dato'
import { iconRegistry, spacing } from '@/theme'
import { ChatConversation } from './ChatConversation'
import { ChatInput } from './ChatInput'
import { Prompts } from './Prompts'
import { ChatHint, useChatHints } from './useChatHints'
import { useChatHistory } from './useChatHistory'
import { useConversationScroll } from './useConversationScroll'

/** The shopper asks for products in plain words. */
function ShoppingAssistantScreen() {
  const { push } = useAppNavigation()
  const { history, loading, submit, reset } = useChatHistory()
  const { value: prompts } = useShoppingAssistantPromptsCms()
  const { hint, advance, advanceFrom } = useChatHints()
  const [scrollRef, onContentSizeChange] = useConversationScroll(history.length, loading)
  useHeaderRightUpdater(<BetaButton onPress={() => push(ScreenName.BetaProgramInfo)} />)

  const ask = (question: string) => {
    submit(question)
    advanceFrom(ChatHint.followUp)
    Analytics.trackAssistantChat(question)
  }
  const startOver = () => {
    reset()
    advanceFrom(ChatHint.reset)
  }
  return (
    <ScreenWrapper disableScroll enableKeyAvoid>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={onContentSizeChange}
        contentContainerStyle={[$shoppingAssistant.conversation, hint && $shoppingAssistant.aboveHint]}
      >
        {history.length === 0 && !!prompts?.length && <Prompts suggestions={prompts} onTapSuggestion={ask} />}
        <ChatConversation history={history} loading={loading} />
      </ScrollView>
      <ChatInput
        disabled={loading}
        hasHistory={history.length > 0}
        onFocus={advance}
        onSubmit={ask}
        onReset={startOver}
      />
      {hint && <ShoppingAssistantHint key={hint.textTx} {...hint} onClose={advance} />}
    </ScreenWrapper>
  )
}

export const ShoppingAssistant = makeScreen(ShoppingAssistantScreen)

const BetaButton = ({ onPress }: { onPress: () => void }) => (
  <ImageCTA
    accessibilityLabel={translate('screenTitles.betaProgram')}
    source={iconRegistry.beta}
    onPress={onPress}
  />
)

const $shoppingAssistant = StyleSheet.create({
  conversation: { paddingVertical: spacing.large },
  // The last prompt can be scrolled clear of the bubble.
  aboveHint: { paddingBottom: 120 },
})
