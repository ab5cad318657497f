import type { Agreed, CartRecord, CustomerRecord } from '@/types'
import { delay, noop } from '@/utils/async'
import { createNewest } from '@/utils/results'
import { nostoCustomerInfo, nostoPurchasedItems } from './inputs'
import { LookupParams } from './LookupParams'
import { NostoAPIError } from './NostoAPIError'
import type { Constructor, NostoBase } from './NostoBase'
import type { NostoUserRef } from './NostoStorage'
import { CreateSessionDocument, UpdateCustomerDocument } from './sdk/generated/graphql'

const kSessionWaits = 20
const kSessionPause = 250

export const SessionMixin = <T extends Constructor<NostoBase>>(Parent: T) =>
  class extends Parent {
    newestSession = createNewest()
    startingSession?: Promise<NostoUserRef>
    private isSessionWanted = false
    /** Another one for each visitor */
    private visitor = {}

    /** The visitor's session. Several callers at the first start share one new session. */
    async fetchSession(
      customer?: Agreed<CustomerRecord>,
      referer?: string,
      force = false,
    ): Promise<NostoUserRef> {
      this.isSessionWanted = true
      if (force) this.visitor = {}
      else {
        const session = this.startingSession ?? (await this.getStoredSession()) ?? this.startingSession
        if (session) return session
      }
      const starting = this.startSession(customer, referer, force)
      this.startingSession = starting
      try {
        return await starting
      } finally {
        if (this.startingSession === starting) this.startingSession = undefined
      }
    }

    async startSession(
      customer?: Agreed<CustomerRecord>,
      referer?: string,
      force = false,
    ): Promise<NostoUserRef> {
      const isNewest = this.newestSession.start()
      // Without this, a failure would leave the next visitor with the recommendations of the one before.
      if (force) await this.deleteStoredSession()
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
    async attachCustomer(customer: Agreed<CustomerRecord>): Promise<void> {
      const { visitor } = this
      await this.startingSession?.catch(noop)
      const session = await this.getStoredSession()
      const info = nostoCustomerInfo(customer)
      if (!session || !info || visitor !== this.visitor) return
      if (session.type === LookupParams.ByRef && session.id === info.customerReference) return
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

    /** Adds who is visiting to the variables of an event. */
    async getEventPayload<Variables extends object>(variables: Variables, cart?: CartRecord) {
      const ref = await this.findSession()
      return {
        ...variables,
        cart: cart && { items: nostoPurchasedItems(cart.items) },
        userId: ref.id,
        userIdType: ref.type,
        isPreview: this.isPreview,
      }
    }

    /** The launch begins the first session, with what it knows of the visitor. Once that has failed, an event does. */
    private async findSession() {
      for (let waits = 0; !(await this.getStoredSession()) && waits < kSessionWaits; waits += 1) {
        if (this.isSessionWanted) break
        await delay(kSessionPause)
      }
      await this.startingSession?.catch(noop)
      return this.fetchSession()
    }
  }
