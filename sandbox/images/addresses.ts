import type { Product, Variant } from '../types.ts'
import { colorOf, slug } from '../world/products.ts'

/**
 * The address of a picture that is described in words, as the CMS uses them. One blank stands between its parts:
 * - `dress-red`: a drawing of `art/goods` and a color;
 * - `promo-sun dress-red bag-green`: a backdrop of `art/scenes` and what stands in it;
 * - `cloth-navy`, `cloth-navy coat`: a close look at cloth, or at that of a certain good;
 * - `brand-Acme`, `brand-Alder & Finch`: the brand's name in white, without a ground;
 * - `nameplate-Acme`: the same in a frame that all names share, so that they stand equally high side by side;
 * - `quiz-done`: a drawing of `art/app`.
 * Any other text gives a drawing that is chosen by its words.
 */
export function drawnPicture(origin: string, text: string): string {
  const parts = text.trim().split(/\s+/).map(encodeURIComponent)
  return `${origin}/images/drawn/${parts.join('/')}.${/^(brand|nameplate)-/.test(text) ? 'png' : 'jpg'}`
}

/** Two pictures for each color, those of the first color first. */
export function productPictures(origin: string, product: Product): string[] {
  const colors = colorOf(product.options)
  return (colors ?? [undefined]).flatMap((color) => picturesInColor(origin, product, color))
}

export function variantPictures(origin: string, product: Product, variant: Variant): string[] {
  return picturesInColor(origin, product, colorOf(variant.options))
}

/** `…/101-red.jpg` with the suffix `_335x` is `…/101-red_335x.jpg`. */
export function sizedPicture(address: string, suffix: string): string {
  return address.replace(/(\.\w+)$/, `${suffix}$1`)
}

function picturesInColor(origin: string, product: Product, color: string | undefined) {
  const name = color === undefined ? `${product.id}` : `${product.id}-${slug(color)}`
  return [`${origin}/images/products/${name}.jpg`, `${origin}/images/products/${name}-near.jpg`]
}
