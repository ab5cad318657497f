import { useState } from 'react'
import { translate } from '@/i18n'
import { type ChatResponse, chatDataSource } from '@/services/chat'
import { timing } from '@/theme'
import { KvoError } from '@/types'
import { delay } from '@/utils/async'
import { reportError } from '@/utils/errors'

/** A question, and what the assistant has said to it so far. */
export type ChatHistoryItem = Partial<ChatResponse> & { id: string; question: string }

const kPendingId = 'next'

/** A conversation with the assistant, which lasts as long as its screen. */
export function useChatHistory() {
  const [history, setHistory] = useState<ChatHistoryItem[]>([])
  const loading = history.at(-1)?.id === kPendingId

  /** Never fails: a question that gets no reply is answered with an apology. */
  const submit = async (question: string) => {
    setHistory([...history, { id: kPendingId, question }])
    const [reply] = await Promise.all([replyTo(question, history), delay(timing.longest)])
    setHistory((items) => items.map((item) => (item.id === kPendingId ? { ...reply, question } : item)))
  }
  return { history, loading, submit, reset: () => setHistory([]) }
}

const replyTo = (question: string, history: ChatHistoryItem[]) =>
  chatDataSource.chat(question, history).catch((cause) => {
    reportError(new KvoError('submitChat', { cause }))
    return { id: `error-${history.length + 1}`, answer: translate('shoppingAssistant.errorResponse') }
  })
