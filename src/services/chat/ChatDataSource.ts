import { Config } from '@/config'
import { KvoError } from '@/types'
import { createHttpClient, type HttpClient, type HttpClientSettings } from '@/utils/http'
import { type ChatExchange, type ChatResponse, chatRequest, chatResponse } from './chatNormalizers'

/** An answer may take long, but the shopper can ask nothing else until it is there. */
const kTimeout = 45_000

/** The shopping assistant. */
export class ChatDataSource {
  client: HttpClient
  baseURL: string

  constructor({ baseURL, headers }: HttpClientSettings) {
    this.client = createHttpClient({ baseURL, headers: { ...headers }, timeout: kTimeout })
    this.baseURL = baseURL
  }

  /** `history` holds the earlier exchanges, oldest first. */
  async chat(question: string, history: ChatExchange[]): Promise<ChatResponse> {
    try {
      const data = chatRequest(question, history)
      const response = await this.client.request({ method: 'POST', url: this.baseURL, data })
      return chatResponse(response.data)
    } catch (cause) {
      throw new KvoError('chat', { cause })
    }
  }
}

export const chatDataSource = new ChatDataSource(Config.chatResource)
