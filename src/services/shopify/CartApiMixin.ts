import type { CartLineRequest, CartRecord, ImageArgs, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import type { Base, Constructor } from './Base'
import { AccessScopes } from './config'
import { defaultProductImageArgs, imageTransform } from './imageArgs'
import { cart as normalizeCart } from './normalizers/cart'
import { isShopifyError, ShopifyAPIError, type UserError } from './ShopifyAPIError'
import type { CartFragment, CartLineInput, CartLineUpdateInput } from './sdk/generated/graphql'

type CartPayload = { cart?: CartFragment | null; userErrors: UserError[] } | null | undefined

const kUpdateFailure = 'Unable to update cart item quantity'
const emptyCart = (): CartRecord => ({ items: [] })

/** The place of the line that a refusal names, by a field such as `input.lines.2.merchandiseId`. */
const refusedLine = ({ field }: UserError): number | undefined =>
  field?.includes('lines') ? Number(field[field.indexOf('lines') + 1]) : undefined

/** A variant that has left the shop is refused with the same code, while the cart is as it was. */
const saysCartIsGone = (errors: readonly UserError[] = []) =>
  errors.some((error) => error.code === 'INVALID' && refusedLine(error) === undefined)

const refusedLines = (error: unknown) =>
  isShopifyError(error) && Array.isArray(error.data) ? (error.data as UserError[]).map(refusedLine) : []

const lineInputs = (items: readonly CartLineRequest[]) =>
  items.map(({ variantId, product, quantity }) => cartLineInput(variantId, product, quantity))

/** A line says by itself that it cannot be returned, for the order that it becomes a part of. */
export const cartLineInput = (
  variantId: string,
  product: CartLineRequest['product'],
  quantity: number,
): CartLineInput => ({
  merchandiseId: variantId,
  quantity,
  attributes: product?.shipping?.returnable === false ? [{ key: 'Return', value: 'Final Sale' }] : [],
})

/** One stored cart for each installation, which guest and customer share. */
export const CartApiMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    private cartVariables(args?: ImageArgs) {
      return {
        ...this.productSwitches(),
        ...this.customerSwitches(),
        includeSellingPlans: this.extraAccessScopes.has(AccessScopes.SellingPlans),
        imageTransform: args && imageTransform(args),
      }
    }

    fetchCart(args: ImageArgs = defaultProductImageArgs): Promise<CartRecord> {
      return this.cartQueue(async () => {
        // Another tab of the browser may have begun a new cart.
        this.cartId = (await this.persistentStorage.getCartId()) ?? this.cartId
        const id = this.cartId
        if (!id) return emptyCart()
        const { cart } = await this.sdk.cartById({ id, ...this.cartVariables(args) })
        if (!cart) return emptyCart()
        // The app may have ended between storing a cart and storing whose it is.
        if (cart.buyerIdentity.customer && !(await this.persistentStorage.getCartTie())) {
          await this.persistentStorage.setCartTie('customer')
        }
        return normalizeCart(cart)
      })
    }

    addToCart(
      variantId: string,
      quantity: number,
      product?: ProductRecord,
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      const lines = [cartLineInput(variantId, product, quantity)]
      return this.cartQueue(async () => {
        const id = await this.getCartId()
        const cart = await (id
          ? this._addToExistingCart(id, lines, args)
          : this._addToNewCart(lines, false, args))
        return normalizeCart(cart, args)
      })
    }

    async _addToExistingCart(
      cartId: string,
      lines: CartLineInput[],
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartFragment> {
      const { cartLinesAdd } = await this.sdk.cartLinesAdd({ lines, cartId, ...this.cartVariables(args) })
      return this.assertSuccessfulCartResponse('addToCart', 'Unable to add to cart', cartLinesAdd, cartId)
    }

    /** An instant cart is not remembered. */
    async _addToNewCart(
      lines: CartLineInput[],
      isInstant = false,
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartFragment> {
      const create = async (customerAccessToken?: string) => {
        const input = {
          lines,
          attributes: [{ key: 'source', value: 'app' }],
          ...(customerAccessToken && { buyerIdentity: { customerAccessToken } }),
        }
        return (await this.sdk.cartCreate({ input, ...this.cartVariables(args) })).cartCreate
      }
      let token = await this.getCustomerToken()
      let payload = await create(token)
      // A session that has ended is no reason not to sell.
      if (token && payload?.userErrors.length && (await this.readCustomer(token)) === null) {
        token = undefined
        payload = await create()
      }
      const cart = await this.assertSuccessfulCartResponse('addToNewCart', 'Unable to add to cart', payload)
      if (!isInstant) await this.setCartId(cart.id, Boolean(token))
      return cart
    }

    /**
     * Gives the cart of a successful answer. When the service no longer knows the cart that was asked for,
     * it is forgotten, unless another one has taken its place.
     */
    async assertSuccessfulCartResponse(
      source: string,
      message: string,
      payload: CartPayload,
      cartId?: string,
    ): Promise<CartFragment> {
      if (payload?.cart && payload.userErrors.length === 0) return payload.cart
      if (cartId && saysCartIsGone(payload?.userErrors) && cartId === (await this.getCartId())) {
        await this.setCartId().catch(reportError)
      }
      throw new ShopifyAPIError(source, message, payload?.userErrors)
    }

    /**
     * Makes a cart of these lines, but for those that can no longer be had. Only then does it take the place of the
     * stored one.
     */
    restoreCart(
      items: readonly CartLineRequest[],
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      return this.cartQueue(async () => {
        let lines = lineInputs(items)
        while (lines.length > 0) {
          try {
            return normalizeCart(await this._addToNewCart(lines, false, args))
          } catch (error) {
            const refused = refusedLines(error)
            const others = lines.filter((_, place) => !refused.includes(place))
            if (others.length === lines.length) throw error
            lines = others
          }
        }
        await this.setCartId()
        return emptyCart()
      })
    }

    /** Whether the service still has a cart, which need not be the stored one. */
    async hasCart(id: string): Promise<boolean> {
      return Boolean((await this.sdk.cartDiscountCodesByCartId({ id })).cart)
    }

    /** Takes the lines out of a cart that is no longer the stored one. */
    async clearCart({ id, items }: CartRecord): Promise<void> {
      if (!id || items.length === 0) return
      const ids = items.map(({ itemId }) => itemId)
      await this.sdk.cartLinesRemove({ cartId: id, ids, ...this.cartVariables() })
    }

    /** A cart for these lines alone, to be paid at once. */
    async createInstantCart(
      items: readonly CartLineRequest[],
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      return normalizeCart(await this._addToNewCart(lineInputs(items), true, args))
    }

    /** Runs a change of the stored cart when its turn has come. */
    private changeCart(
      source: string,
      message: string,
      change: (cartId: string) => Promise<CartPayload>,
      args?: ImageArgs,
    ): Promise<CartRecord> {
      return this.cartQueue(async () => {
        const id = await this.getCartId()
        if (!id) throw new ShopifyAPIError(source, 'Cart does not exist')
        return normalizeCart(
          await this.assertSuccessfulCartResponse(source, message, await change(id), id),
          args,
        )
      })
    }

    removeCartItem(itemId: string, args: ImageArgs = defaultProductImageArgs): Promise<CartRecord> {
      return this.changeCart('removeCartItem', kUpdateFailure, async (cartId) => {
        const variables = { cartId, ids: [itemId], ...this.cartVariables(args) }
        return (await this.sdk.cartLinesRemove(variables)).cartLinesRemove
      })
    }

    private updateLine(source: string, line: CartLineUpdateInput, args: ImageArgs) {
      return this.changeCart(source, kUpdateFailure, async (cartId) => {
        const variables = { cartId, lines: [line], ...this.cartVariables(args) }
        return (await this.sdk.cartLinesUpdate(variables)).cartLinesUpdate
      })
    }

    updateCartItemQty(
      itemId: string,
      quantity: number,
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      return this.updateLine('updateCartItemQty', { id: itemId, quantity }, args)
    }

    /** Puts another variant in the place of a line's, in one step: the line is never missing. */
    replaceCartItem(
      itemId: string,
      variantId: string,
      quantity: number,
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      return this.updateLine('replaceCartItem', { id: itemId, merchandiseId: variantId, quantity }, args)
    }

    setCustomerInfo(
      { cartId, email }: { cartId: string; email: string },
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<CartRecord> {
      return this.cartQueue(async () => {
        const { cartBuyerIdentityUpdate } = await this.sdk.cartBuyerIdentityUpdate({
          cartId,
          buyerIdentity: { email },
          ...this.cartVariables(args),
        })
        return normalizeCart(
          await this.assertSuccessfulCartResponse(
            'setCustomerInfo',
            'Unable to update customer info',
            cartBuyerIdentityUpdate,
            cartId,
          ),
        )
      })
    }

    async destroyCart(): Promise<void> {
      await this.cartQueue(() => this.setCartId()).catch(reportError)
    }

    async resetCart(): Promise<CartRecord> {
      await this.destroyCart()
      return emptyCart()
    }

    async getCurrentDiscountCodes(cartId: string): Promise<string[]> {
      const { cart } = await this.sdk.cartDiscountCodesByCartId({ id: cartId })
      return cart?.discountCodes.map(({ code }) => code) ?? []
    }

    private changeCodes(source: string, message: string, change: (codes: string[]) => string[]) {
      return this.changeCart(source, message, async (cartId) => {
        const discountCodes = change(await this.getCurrentDiscountCodes(cartId))
        const variables = { cartId, discountCodes, ...this.cartVariables() }
        return (await this.sdk.cartDiscountCodesUpdate(variables)).cartDiscountCodesUpdate
      })
    }

    applyPromo(code: string): Promise<CartRecord> {
      return this.changeCodes('applyPromo', 'Unable to apply promo code', (codes) => [...codes, code])
    }

    removePromo(code: string): Promise<CartRecord> {
      return this.changeCodes('removePromo', 'Unable to remove promo codes', (codes) =>
        codes.filter((present) => present !== code),
      )
    }
  }
