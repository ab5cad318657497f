import type { CartRecord } from '@/types'
import { delay } from '@/utils/async'
import { createGraphQLClient, type GraphQLClient } from '../graphql'
import { nostoPurchasedItems } from './inputs'
import { NostoAPIError } from './NostoAPIError'
import { NostoStorage, type NostoUserRef } from './NostoStorage'

type Options = { domain: string; token: string; isPreview?: boolean }

const kSessionWaits = 20
const kSessionPause = 250

export class NostoBase {
  isPreview: boolean
  storage = new NostoStorage()
  send: GraphQLClient
  userRef?: NostoUserRef

  constructor({ domain, token, isPreview }: Options) {
    this.isPreview = Boolean(isPreview)
    this.send = createGraphQLClient({
      url: domain,
      headers: { Authorization: `Basic ${btoa(`:${token}`)}` },
    })
  }

  async getStoredSession(): Promise<NostoUserRef | undefined> {
    if (!this.userRef) {
      const stored = await this.storage.getUserRef()
      // A session that began while the storage was read is the newer one.
      this.userRef ??= stored
    }
    return this.userRef
  }

  async setStoredSession(id: string, type: NostoUserRef['type']): Promise<NostoUserRef> {
    const ref = { id, type }
    this.userRef = ref
    await this.storage.setUserRef(ref)
    return ref
  }

  async deleteStoredSession() {
    this.userRef = undefined
    await this.storage.deleteUserRef()
  }

  /** Adds who is visiting to the variables of an event. At the first start it waits for a session. */
  async getEventPayload<Variables extends object>(variables: Variables, cart?: CartRecord) {
    let ref = await this.getStoredSession()
    for (let waits = 0; !ref && waits < kSessionWaits; waits += 1) {
      await delay(kSessionPause)
      ref = await this.getStoredSession()
    }
    if (!ref) throw new NostoAPIError('getEventPayload', { message: 'Session wait timeout' })
    return {
      ...variables,
      cart: cart && { items: nostoPurchasedItems(cart.items) },
      userId: ref.id,
      userIdType: ref.type,
      isPreview: this.isPreview,
    }
  }
}

export type Constructor<T> = new (...args: any[]) => T
