import type { CustomerRecord } from '@/types'
import { noop } from '@/utils/async'
import { createNewest } from '@/utils/results'
import { nostoCustomerInfo } from './inputs'
import { LookupParams } from './LookupParams'
import { NostoAPIError } from './NostoAPIError'
import type { Constructor, NostoBase } from './NostoBase'
import type { NostoUserRef } from './NostoStorage'
import { CreateSessionDocument, UpdateCustomerDocument } from './sdk/generated/graphql'

export const SessionMixin = <T extends Constructor<NostoBase>>(Parent: T) =>
  class extends Parent {
    newestSession = createNewest()
    startingSession?: Promise<NostoUserRef>

    /** The visitor's session. Several callers at the first start share one new session. */
    async fetchSession(customer?: CustomerRecord, referer?: string, force = false): Promise<NostoUserRef> {
      if (!force) {
        const session = this.startingSession ?? (await this.getStoredSession()) ?? this.startingSession
        if (session) return session
      }
      const starting = this.startSession(customer, referer)
      this.startingSession = starting
      try {
        return await starting
      } finally {
        if (this.startingSession === starting) this.startingSession = undefined
      }
    }

    async startSession(customer?: CustomerRecord, referer?: string): Promise<NostoUserRef> {
      const isNewest = this.newestSession.start()
      const info = nostoCustomerInfo(customer)
      if (info) return this.setStoredSession(info.customerReference, LookupParams.ByRef)

      const answer = await this.send(CreateSessionDocument, { referer, customer: info })
      if (!answer.newSession) {
        throw new NostoAPIError('fetchSession', { message: 'Nosto session creation failed', data: answer })
      }
      // Somebody else is shopping by now, and has a session of their own.
      if (!isNewest()) return this.fetchSession(customer, referer)
      return this.setStoredSession(answer.newSession, LookupParams.ByCid)
    }

    /** Tells the service who the visitor is, so that recommendations follow to other devices. */
    async attachCustomer(customer: CustomerRecord): Promise<void> {
      await this.startingSession?.catch(noop)
      const session = await this.getStoredSession()
      const info = nostoCustomerInfo(customer)
      if (!session || !info) return
      const { updateCustomer } = await this.send(UpdateCustomerDocument, {
        userId: session.id,
        userIdType: session.type,
        customer: info,
      })
      // The answer counts only for the session that it was asked for.
      if (updateCustomer && this.userRef === session) {
        await this.setStoredSession(info.customerReference, LookupParams.ByRef)
      }
    }
  }
