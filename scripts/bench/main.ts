import { benchOrders, kOrdersLimits } from './orders.ts'
import { benchSearch, kSearchLimits } from './search.ts'
import { benchShop } from './shop.ts'

let missed = 0

function print(what: string, value: number, limit: number, unit = '') {
  const isMet = value <= limit
  if (!isMet) missed += 1
  console.log(`${isMet ? '✓' : '✗'} ${what}: ${value.toFixed(1)}${unit} (at most ${limit}${unit})`)
}

const { start, repeated, scroll } = await benchShop()
console.log(`First product after ${Math.round(start.app)} ms; floor ${Math.round(start.floor)} ms`)
print('start to first product, beside the floor', start.app / start.floor, 1.5)
print('JavaScript before the first screen, beside the floor', start.scripts.app / start.scripts.floor, 2)
print(`requests sent twice before Home is usable ${repeated.join(', ')}`, repeated.length, 0)
print('longest task while 500 products scroll by', Math.max(0, ...scroll.longTasks), 50, ' ms')
print('memory added by a second pass', scroll.growth, 5, ' MB')

const search = await benchSearch()
print('records of 96 products, beside reading their JSON', search.toParse, kSearchLimits.toParse)
print('records of ten such pages', search.tenToParse, kSearchLimits.tenToParse)

const orders = await benchOrders()
print('records of 250 orders, beside reading their JSON', orders.toParse, kOrdersLimits.toParse)
print('1,000 orders, beside 250', orders.growth, kOrdersLimits.growth)

process.exit(missed > 0 ? 1 : 0)
