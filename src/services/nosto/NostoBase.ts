/*
 * Keeps the GraphQL client and the visitor's session, the latter both in memory and in storage.
 * Reads turn to storage while memory is empty; writes and deletions change both.
 */
import { createGraphQLClient, type GraphQLClient } from '../graphql'
import { NostoStorage, type NostoUserRef } from './NostoStorage'

type Options = { domain: string; token: string; isPreview?: boolean }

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
    // Memory comes first, so callers see the new session while the write is still running.
    this.userRef = ref
    await this.storage.setUserRef(ref)
    return ref
  }

  /**
   * Storage is emptied first: were memory emptied first, a read in between could load the old id
   * again.
   */
  async deleteStoredSession() {
    await this.storage.deleteUserRef()
    this.userRef = undefined
  }
}

/**
 * TypeScript accepts a class as the base of a mixin only if its constructor takes `any[]`.
 */
export type Constructor<T> = new (...args: any[]) => T
