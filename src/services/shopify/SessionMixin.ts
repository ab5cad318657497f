import { type CustomerInput, type CustomerRecord, ErrorType } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import type { StoredCustomerToken } from '@/utils/persistentStorage'
import { whilePresent } from '@/utils/presence'
import type { Base, Constructor } from './Base'
import * as denormalizers from './denormalizers'
import { customer as normalizeCustomer, sessionToken } from './normalizers/customer'
import { ShopifyAPIError, WrongCredentialsError } from './ShopifyAPIError'
import type { CustomerCreateInput } from './sdk/generated/graphql'

export const SessionMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** `begin` is asked right before the session begins, and keeps it from that by throwing. */
    async login(email: string, password: string, begin: () => void = noop): Promise<StoredCustomerToken> {
      const session = await this.requestToken(email, password)
      // Nobody has to leave for an account that cannot be read.
      if ((await this.persistentStorage.getToken()) && !(await this.isAccepted(session.token))) {
        throw new ShopifyAPIError('login', 'Unable to fetch account')
      }
      await this.cartQueue(async () => {
        begin()
        await this.beginSession(session)
      })
      return session
    }

    private async requestToken(email: string, password: string): Promise<StoredCustomerToken> {
      const { customerAccessTokenCreate: payload } = await this.sdk.customerAccessTokenCreate({
        input: { email, password },
      })
      const errors = payload?.customerUserErrors
      if (payload?.customerAccessToken && !errors?.length) return sessionToken(payload.customerAccessToken)
      const isWrongEntry = errors?.every(({ code }) => code === 'UNIDENTIFIED_CUSTOMER')
      throw isWrongEntry
        ? new WrongCredentialsError(errors)
        : new ShopifyAPIError('login', 'Unable to login', errors)
    }

    /** Proves a password, by which nobody is signed in. Nothing when no customer has it. */
    findToken(email: string, password: string): Promise<StoredCustomerToken | undefined> {
      return this.requestToken(email, password).catch((error) => {
        if (error instanceof WrongCredentialsError) return undefined
        throw error
      })
    }

    /** A guest's cart becomes the customer's; one that was somebody's before is left behind. */
    private async beginSession(session: StoredCustomerToken) {
      const storage = this.persistentStorage
      const cartId = await this.getCartId()
      const wasTied = Boolean(await storage.getCartTie())
      if (cartId) await storage.setCartTie(wasTied ? 'formerCustomer' : 'customer')
      await this.storingToken(() => storage.setToken(session))
      if (!cartId || wasTied) return
      const buyerIdentity = { customerAccessToken: session.token }
      await this.sdk.cartUserTokenSet({ cartId, buyerIdentity }).catch(reportError)
    }

    /** False when somebody is signed in afterwards: the customer, if the service refuses, or who has come meanwhile. */
    async logout(): Promise<boolean> {
      const stored = await this.persistentStorage.getToken()
      if (!stored) return true
      const { token } = stored
      this.leavingToken = token
      try {
        const answer = await this.sdk
          .customerAccessTokenDelete({ customerAccessToken: token })
          .catch((error) => void reportError(error))
        const isDeleted = answer?.customerAccessTokenDelete?.userErrors.length === 0
        // Refused or without an answer, the token may be gone all the same: then there is nothing left to end.
        if (!isDeleted && (await this.isAccepted(token))) return false
        if (await this.isPresent(token)) await this.forgetTokens()
        return !(await this.persistentStorage.getToken())
      } finally {
        this.leavingToken = undefined
      }
    }

    /** Whether the service accepts a token, which may no longer be the stored one. */
    async isAccepted(token: string): Promise<boolean> {
      const { customer } = await this.sdk.customer({ customerAccessToken: token, ...this.customerSwitches() })
      return customer !== null
    }

    /** Nothing for a guest, also when the service no longer accepts the token. */
    async fetchAccount(): Promise<CustomerRecord | undefined> {
      const token = await this.getCustomerToken()
      if (!token) return undefined
      const customer = await this.readCustomer(token)
      if (customer === undefined) throw new ShopifyAPIError('fetchAccount', 'Unable to fetch account')
      return customer ? normalizeCustomer(customer) : undefined
    }

    async register(change: CustomerInput): Promise<CustomerRecord> {
      const { customerCreate } = await this.sdk.customerCreate({
        input: denormalizers.customer(change) as CustomerCreateInput,
        ...this.customerSwitches(),
      })
      const { customer, customerUserErrors, userErrors } = customerCreate ?? {}
      if (!customer || customerUserErrors?.length !== 0 || userErrors?.length !== 0) {
        throw new ShopifyAPIError('register', 'Unable to create account', { customerUserErrors, userErrors })
      }
      return normalizeCustomer(customer)
    }

    async forgotPassword(email: string): Promise<boolean> {
      const { customerRecover } = await this.sdk.customerRecover({ email })
      return customerRecover?.customerUserErrors.length === 0
    }

    /** Without a `token`, of the signed-in customer. */
    async updateAccount(change: CustomerInput, token?: string): Promise<CustomerRecord> {
      const { customerUpdate } = await this.asCustomer(
        'updateAccount',
        (customerAccessToken) =>
          this.sdk.customerUpdate({
            customerAccessToken,
            customer: denormalizers.customer(change),
            ...this.customerSwitches(),
          }),
        token,
      )
      const errors = customerUpdate?.customerUserErrors
      if (!customerUpdate?.customer || errors?.length) {
        throw new ShopifyAPIError('updateAccount', 'Unable to update account', errors)
      }
      return normalizeCustomer(customerUpdate.customer)
    }

    /** The current password is proven by signing in with it. */
    async updatePassword(currentPassword: string, password: string): Promise<true> {
      const fail = (errors?: unknown) =>
        new ShopifyAPIError('updatePassword', 'Unable to change password', errors)
      const goOn = whilePresent()
      const token = await this.requireToken('updatePassword')
      const email = (await this.readCustomer(token))?.email
      if (!email) throw fail()
      if (!(await goOn(() => this.findToken(email, currentPassword)))) throw fail()

      const change = async () => {
        const { customerUpdate } = await this.sdk.customerUpdate({
          customerAccessToken: token,
          customer: { password },
          ...this.customerSwitches(),
        })
        const errors = customerUpdate?.customerUserErrors
        if (!customerUpdate?.customerAccessToken || errors?.length) throw fail(errors)
        // The service has ended all earlier tokens.
        await this.replaceSession(token, sessionToken(customerUpdate.customerAccessToken))
        return true as const
      }
      return this.tokenChanges(() => goOn(change))
    }

    /** Goes on with a changed password when the answer to the change got lost. Nothing when it is not the password. */
    async resumeSession(email: string, password: string): Promise<true | undefined> {
      const former = await this.requireToken('resumeSession')
      const session = await this.findToken(email, password)
      if (!session) return undefined
      await this.replaceSession(former, session)
      return true
    }

    private async replaceSession(former: string, session: StoredCustomerToken) {
      if (await this.replaceToken(former, session)) return
      throw new ShopifyAPIError('updatePassword', 'Not logged in.', undefined, ErrorType.IGNORED)
    }
  }
