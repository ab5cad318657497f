/*
 * Turns the lines of a cart or an order into rows of HTML. Each line is looked up by its variant
 * first and by its product when that fails, so a line can keep its title without its variant.
 */
import { lineTotal } from '../commerce/totals.ts'
import { sizedPicture, variantPictures } from '../images/addresses.ts'
import type { OrderLine, Sandbox } from '../types.ts'
import { findVariant, fullTitle, recallProduct } from '../world/products.ts'
import { html, money } from './html.ts'

type Line = Pick<OrderLine, 'variant' | 'quantity' | 'price' | 'discounts'>

/** What lies in a cart or an order, with pictures and prices. */
export const lineList = ({ world, origin }: Sandbox, lines: Line[]) =>
  lines.map((line) => {
    const { variant: id, quantity, discounts = [] } = line
    const found = findVariant(world, id)
    // The product id is the variant id without its last two digits: 10101 leads to 101. A line
    // found only this way has neither picture nor options.
    const product = found?.product ?? recallProduct(world, Math.floor(id / 100))
    const [picture] = found ? variantPictures(origin, found.product, found.variant) : []
    return html`<div class="line">
      ${picture && html`<img src="${sizedPicture(picture, '_200x')}" alt="">`}
      <div>
        <div>${product ? fullTitle(product) : 'No longer in the shop'}</div>
        <div class="quiet">${[...Object.values(found?.variant.options ?? {}), `Quantity ${quantity}`, ...discounts.map(({ title }) => title)].join(' · ')}</div>
      </div>
      <div>${money(lineTotal(line))}</div>
    </div>`
  })
