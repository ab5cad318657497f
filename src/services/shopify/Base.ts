import { Config } from '@/config'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import {
  createPersistentStorage,
  type PersistentStorage,
  type StoredCustomerToken,
} from '@/utils/persistentStorage'
import { whilePresent } from '@/utils/presence'
import type { GraphQLClient } from '../graphql'
import { AccessScopes, OrderListExpansions, ProductListExpansions, type ShopifyConfig } from './config'
import { sessionToken } from './normalizers/customer'
import { SessionEndedError, ShopifyAPIError, type UserError } from './ShopifyAPIError'
import { createShopifySdk } from './sdk/client'
import type { CustomerQuery } from './sdk/generated/graphql'
import type { ShopifySdk } from './sdk/operations'

// The partner service gave out a token of its own for the same customer.
const partnerStorage = createPersistentStorage({ storageKeyPrefix: Config.partnerResource.baseURL })

type MutationPayload = { customerUserErrors?: UserError[] } | null | undefined

/** To a token that it does not accept, a query answers without a customer, and a change names the token. */
const saysSessionEnded = (answer: object) =>
  ('customer' in answer && answer.customer === null) ||
  Object.values(answer).some((payload: MutationPayload) =>
    payload?.customerUserErrors?.some(({ code }) => code === 'TOKEN_INVALID'),
  )

export type Constructor<T> = new (...args: any[]) => T

const kFiveDays = 5 * 86_400_000

/** The connection, the customer's token and the id of the cart. */
export class Base {
  config: ShopifyConfig
  extraAccessScopes: Set<string>
  expansions: { orderList: Set<string>; productList: Set<string> }
  refreshWindow: number
  sdk: ShopifySdk
  client: GraphQLClient
  persistentStorage: PersistentStorage
  cartId?: string
  /** Changes of the cart run one after the other. */
  protected cartQueue = createQueue()
  protected tokenChanges = createQueue()
  /** Looking at the stored token and changing it is one step, or a sign-out could fall between the two. */
  protected storingToken = createQueue()
  /** By a token that has ended, the one with which the same customer goes on */
  private successors = new Map<string, string>()
  /** The token of a customer who is signing out: its end is no news. */
  protected leavingToken?: string
  /** Hears that the service has ended the session of the customer who was signed in here. */
  onSessionEnd?: () => void
  private renewal?: { token: string; result: Promise<StoredCustomerToken | undefined> }

  constructor(config: ShopifyConfig) {
    this.config = config
    this.extraAccessScopes = this.parseConfigOption(Object.values(AccessScopes), config.extraAccessScopes)
    this.expansions = {
      orderList: this.parseConfigOption(Object.values(OrderListExpansions), config.orderListExpansion),
      productList: this.parseConfigOption(Object.values(ProductListExpansions), config.productListExpansion),
    }
    this.refreshWindow = config.tokenRefreshWindow ?? kFiveDays
    ;[this.sdk, this.client] = createShopifySdk(config)
    this.persistentStorage =
      config.persistentStorage ?? createPersistentStorage({ storageKeyPrefix: config.baseURL })
  }

  /** A list is taken as it is; of a text with commas the allowed pieces count. */
  parseConfigOption(allowed: readonly string[], value?: readonly string[] | string): Set<string> {
    if (!value) return new Set()
    if (typeof value !== 'string') return new Set(value)
    const pieces = value.split(',').map((piece) => piece.trim())
    return new Set(pieces.filter((piece) => allowed.includes(piece)))
  }

  /** The optional parts of products that the shop lets us read. */
  protected productSwitches() {
    return {
      includeInventory: this.extraAccessScopes.has(AccessScopes.ProductInventory),
      includeProductTags: this.extraAccessScopes.has(AccessScopes.ProductTags),
      includeStoreAvailability: this.extraAccessScopes.has(AccessScopes.ProductStoreAvailability),
    }
  }

  protected customerSwitches() {
    return { includeCustomerTags: this.extraAccessScopes.has(AccessScopes.CustomerTags) }
  }

  /** The signed-in customer's token, renewed when it is due; nothing for a guest. */
  async getCustomerToken(): Promise<string | undefined> {
    const stored = await this.persistentStorage.getToken()
    if (!stored) return undefined
    const timeLeft = stored.expiresAt.getTime() - Date.now()
    if (!(timeLeft < this.refreshWindow)) return stored.token
    try {
      return (await this.refreshToken(stored.token))?.token ?? stored.token
    } catch (error) {
      if (timeLeft <= 0) throw error
      reportError(error)
      return stored.token
    }
  }

  /** All who ask while a renewal runs share it. */
  refreshToken(token: string): Promise<StoredCustomerToken | undefined> {
    if (this.renewal?.token !== token) {
      const result = this.renewToken(token).finally(() => {
        if (this.renewal?.result === result) this.renewal = undefined
      })
      this.renewal = { token, result }
    }
    return this.renewal.result
  }

  private async renewToken(token: string) {
    const answer = await this.sdk.customerAccessTokenRenew({ customerAccessToken: token })
    const payload = answer.customerAccessTokenRenew?.customerAccessToken
    if (!payload) return undefined
    const renewed = sessionToken(payload)
    await this.replaceToken(token, renewed)
    return renewed
  }

  /** False when the shopper has signed out or in again meanwhile: the new token would bring the former one back. */
  protected replaceToken(former: string, session: StoredCustomerToken) {
    return this.storingToken(async () => {
      if ((await this.persistentStorage.getToken())?.token !== former) return false
      await this.persistentStorage.setToken(session)
      this.successors.set(former, session.token)
      // The service may only have prolonged the old one.
      this.successors.delete(session.token)
      return true
    })
  }

  /** Null when the service does not accept the token, which ends the session. */
  protected async readCustomer(token: string): Promise<CustomerQuery['customer']> {
    const { customer } = await this.sdk.customer({ customerAccessToken: token, ...this.customerSwitches() })
    if (customer !== null) return customer
    const next = await this.endSession(token)
    return next ? this.readCustomer(next) : null
  }

  /** Whether the customer of a token is still the one who is signed in. */
  async isPresent(token: string): Promise<boolean> {
    const next = this.successors.get(token)
    return next ? this.isPresent(next) : (await this.persistentStorage.getToken())?.token === token
  }

  protected async requireToken(source: string): Promise<string> {
    const goOn = whilePresent()
    const token = await this.getCustomerToken()
    if (!token) throw new ShopifyAPIError(source, 'Not logged in.')
    // A renewal may have taken its time.
    return goOn(() => token)
  }

  /** Asks for what belongs to the signed-in customer, or to the one of `token`. */
  protected async asCustomer<Answer extends object>(
    source: string,
    ask: (customerAccessToken: string) => Promise<Answer>,
    token?: string,
  ): Promise<Answer> {
    const customerAccessToken = token ?? (await this.requireToken(source))
    const answer = await ask(customerAccessToken)
    if (!saysSessionEnded(answer)) return answer
    const next = await this.endSession(customerAccessToken)
    if (next) return this.asCustomer(source, ask, next)
    throw new SessionEndedError(source)
  }

  /** Gives the token with which the customer goes on, when a new password has ended this one. */
  private async endSession(token: string): Promise<string | undefined> {
    const end = async () => {
      // The shopper may have signed out meanwhile, or be about to.
      if (token === this.leavingToken || !(await this.isPresent(token))) return undefined
      const next = this.successors.get(token)
      if (next) return next
      await this.forgetTokens()
      this.onSessionEnd?.()
      return undefined
    }
    return this.tokenChanges(end).catch((error) => void reportError(error))
  }

  /** Signs out on this device alone. */
  async forgetTokens() {
    await this.storingToken(() =>
      Promise.all([this.persistentStorage.deleteToken(), partnerStorage.deleteShopifyJwt()]),
    )
  }

  async getCartId(): Promise<string | undefined> {
    this.cartId ??= await this.persistentStorage.getCartId()
    return this.cartId
  }

  async setCartId(id?: string, isOfCustomer = false) {
    this.cartId = id
    await (id ? this.persistentStorage.setCartId(id) : this.persistentStorage.deleteCartId())
    await this.persistentStorage.setCartTie(isOfCustomer ? 'customer' : undefined)
  }

  /**
   * Whether the stored cart is tied to a customer who is no longer signed in, however that came about. The service
   * cannot untie it, and its id opens that customer's address and books orders to them.
   */
  async isCartLeftBehind(): Promise<boolean> {
    const tie = await this.persistentStorage.getCartTie()
    return tie === 'customer' ? !(await this.persistentStorage.getToken()) : tie !== undefined
  }
}
