import type { ProductRecord } from '@/types'
import { required } from '@/utils/answers'
import { uniqueId } from '@/utils/async'
import { products } from '../partner/normalizers/product'
import type { SearchDocument } from '../partner/normalizers/searchAnswer'

/** A question and its answer, as the conversation holds them. */
export type ChatExchange = { question: string; answer?: string }

export type ChatResponse = {
  id: string
  answer: string
  followUp: string
  products: ProductRecord[]
  searchTerm: string
}

type ChatAnswer = {
  chat_response: string
  follow_up: string
  products: SearchDocument[]
  search_term: string
}

export const chatRequest = (question: string, history: ChatExchange[]) => ({
  question,
  chat_history: history.map((exchange) => ({
    inputs: { question: exchange.question },
    outputs: { answer: exchange.answer },
  })),
})

export const chatResponse = (answer: ChatAnswer): ChatResponse => ({
  id: uniqueId('chat-'),
  answer: answer.chat_response,
  followUp: answer.follow_up,
  products: products(required(answer.products, 'products')),
  searchTerm: answer.search_term.replaceAll('"', ''),
})
