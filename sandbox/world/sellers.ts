import type { Seller } from '../types.ts'
import { slug } from './products.ts'

export const dallas = { city: 'Dallas', provinceCode: 'TX' }

export function makeSeller(name: string): Seller {
  return { id: name, email: `help@${slug(name)}.test`, ...dallas }
}
