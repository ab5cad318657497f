/*
 * Shapes a question and the earlier exchanges into the body the chat service takes, and its answer
 * into a `ChatResponse`. An answer without a product list, or with neither text nor a product,
 * throws instead of giving an empty reply.
 */
import type { ProductRecord } from '@/types'
import { asList, asText, required, type Served } from '@/utils/answers'
import { uniqueId } from '@/utils/async'
import { products } from '../partner/normalizers/product'

/** A question and its answer, as the conversation holds them. */
export type ChatExchange = { question: string; answer?: string }

export type ChatResponse = {
  id: string
  answer: string
  followUp: string
  products: ProductRecord[]
  searchTerm: string
}

export const chatRequest = (question: string, history: ChatExchange[]) => ({
  question,
  chat_history: history.map((exchange) => ({
    inputs: { question: exchange.question },
    outputs: { answer: exchange.answer },
  })),
})

export function chatResponse(served: Served): ChatResponse {
  const answer = asText(served.chat_response)
  const found = products(required(asList(served.products), 'products'))
  required(answer || found[0], 'chat_response') // something must be said or shown
  // The id is made here, so equal answers still differ; missing texts become empty strings.
  return {
    id: uniqueId('chat-'),
    answer: answer ?? '',
    followUp: asText(served.follow_up) ?? '',
    products: found,
    searchTerm: asText(served.search_term)?.replaceAll('"', '') ?? '',
  }
}
