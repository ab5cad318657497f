import { NativeModules } from 'react-native'
import type { SupportChat } from './types'

/** The native shell sets the chat up with its own keys, and may have been built without it. */
type NativeChat = { presentZendeskChat(): void | Promise<void> }

export const supportChat: SupportChat = {
  async present() {
    const chat: NativeChat | undefined = NativeModules.ZendeskChatModule
    if (!chat) throw new Error('The native module ZendeskChatModule is missing')
    await chat.presentZendeskChat()
  },
}
