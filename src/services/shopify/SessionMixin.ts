import { Config } from '@/config'
import { type CustomerInput, type CustomerRecord, ErrorType } from '@/types'
import { reportError } from '@/utils/errors'
import { createPersistentStorage, type StoredCustomerToken } from '@/utils/persistentStorage'
import type { Base, Constructor } from './Base'
import * as denormalizers from './denormalizers'
import { customer as normalizeCustomer, sessionToken } from './normalizers/customer'
import { ShopifyAPIError } from './ShopifyAPIError'
import type { CustomerCreateInput } from './sdk/generated/graphql'

// The partner service gave out a token of its own for the same customer.
const partnerStorage = createPersistentStorage({ storageKeyPrefix: Config.partnerResource.baseURL })

export const SessionMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async requireToken(source: string): Promise<string> {
      const token = await this.getCustomerToken()
      if (!token) throw new ShopifyAPIError(source, 'Not logged in.')
      return token
    }

    async login(email: string, password: string): Promise<StoredCustomerToken> {
      const { customerAccessTokenCreate: payload } = await this.sdk.customerAccessTokenCreate({
        input: { email, password },
      })
      const errors = payload?.customerUserErrors
      if (!payload?.customerAccessToken || errors?.length) {
        const isWrongEntry = errors?.every(({ code }) => code === 'UNIDENTIFIED_CUSTOMER')
        const type = isWrongEntry ? ErrorType.IGNORED : ErrorType.HANDLED
        throw new ShopifyAPIError('login', 'Unable to login', errors, type)
      }
      const token = sessionToken(payload.customerAccessToken)
      await this.cartQueue(() => this.beginSession(token))
      return token
    }

    /** A guest's cart becomes the customer's; one that was somebody's before is left behind. */
    private async beginSession(session: StoredCustomerToken) {
      const storage = this.persistentStorage
      const cartId = await this.getCartId()
      const wasTied = Boolean(await storage.getCartTie())
      if (cartId) await storage.setCartTie(wasTied ? 'formerCustomer' : 'customer')
      await storage.setToken(session)
      if (!cartId || wasTied) return
      const buyerIdentity = { customerAccessToken: session.token }
      await this.sdk.cartUserTokenSet({ cartId, buyerIdentity }).catch(reportError)
    }

    /** False when the service refuses: the customer then stays signed in. */
    async logout(): Promise<boolean> {
      const stored = await this.persistentStorage.getToken()
      if (!stored) return true
      const { token } = stored
      const { customerAccessTokenDelete } = await this.sdk.customerAccessTokenDelete({
        customerAccessToken: token,
      })
      const isDeleted = customerAccessTokenDelete?.userErrors.length === 0
      // A token that the service no longer knows is refused too, but there is nothing left to end.
      if (!isDeleted && (await this.readCustomer(token))) return false
      await this.forgetTokens()
      return true
    }

    /** Signs out on this device alone. */
    async forgetTokens() {
      await this.persistentStorage.deleteToken()
      await partnerStorage.deleteShopifyJwt()
    }

    /** Nothing for a guest, also when the service no longer accepts the token. */
    async fetchAccount(): Promise<CustomerRecord | undefined> {
      const token = await this.getCustomerToken()
      if (!token) return undefined
      const customer = await this.readCustomer(token)
      if (customer === undefined) throw new ShopifyAPIError('fetchAccount', 'Unable to fetch account')
      if (customer) return normalizeCustomer(customer)
      try {
        if (await this.isStoredToken(token)) await this.forgetTokens()
      } catch (error) {
        reportError(error)
      }
      return undefined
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

    async updateAccount(change: CustomerInput): Promise<CustomerRecord> {
      const customerAccessToken = await this.requireToken('updateAccount')
      const { customerUpdate } = await this.sdk.customerUpdate({
        customerAccessToken,
        customer: denormalizers.customer(change),
        ...this.customerSwitches(),
      })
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
      const customerAccessToken = await this.requireToken('updatePassword')
      const email = (await this.readCustomer(customerAccessToken))?.email
      if (!email) throw fail()
      const { customerAccessTokenCreate: proof } = await this.sdk.customerAccessTokenCreate({
        input: { email, password: currentPassword },
      })
      if (!proof?.customerAccessToken) throw fail(proof?.customerUserErrors)

      const { customerUpdate } = await this.sdk.customerUpdate({
        customerAccessToken,
        customer: { password },
        ...this.customerSwitches(),
      })
      const errors = customerUpdate?.customerUserErrors
      if (!customerUpdate?.customerAccessToken || errors?.length) throw fail(errors)
      // Stored after a sign-out, the new token would bring the customer back.
      if (!(await this.isStoredToken(customerAccessToken))) {
        throw new ShopifyAPIError('updatePassword', 'Not logged in.', undefined, ErrorType.IGNORED)
      }
      // The service has ended all earlier tokens.
      await this.persistentStorage.setToken(sessionToken(customerUpdate.customerAccessToken))
      return true
    }
  }
