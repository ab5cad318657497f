import { Config } from '@/config'
import type { ProductOption, ProductRecord } from '@/types'

type Product = Pick<ProductRecord, 'brandInfo' | 'primaryCategoryId'>

const kCharts = new Map([
  ['girls size', 'sml'],
  ['boys size', 'sml'],
  ["men's clothing size", 'sml'],
  ["women's clothing size", 'women'],
  ['suit size', 'suits'],
])

function shoeChart({ brandInfo, primaryCategoryId = '' }: Product) {
  if (primaryCategoryId.includes('women/')) return 'women-shoes' // "women/" contains "men/"
  if (primaryCategoryId.includes('men/')) return 'men-shoes'
  const isBirkenstock = brandInfo?.brand?.toLowerCase() === 'birkenstock'
  return isBirkenstock && primaryCategoryId.includes('kids/') ? 'kids-birkenstock' : undefined
}

/** The page of the shop that explains the sizes of a product; nothing when there is none. */
export function sizeChartOf(product: Product, sizeOption?: Pick<ProductOption, 'name'>) {
  const name = sizeOption?.name.toLowerCase() ?? ''
  const chart = name === 'shoe size' ? shoeChart(product) : kCharts.get(name)
  return chart && `${Config.kvoDomain}/pages/size-chart-${chart}`
}
