import { sandbox } from '@test/sandbox'
import { kShop } from '@/config'
import type { Agreed, VariantRecord } from '@/types'
import { createGid } from '@/utils/ids'
import { getCurrencyValue } from '@/utils/money'
import { fitPredictorDataSource } from './index'

const dress = { id: createGid('Product', 101), title: '', images: [], price: getCurrencyValue(1) }
const variant = { id: 'gid', optionValues: [] } as unknown as Agreed<VariantRecord>
const always = {
  auth_token: `${kShop.fitPredictor}:sandbox-fit`,
  env: 'prd',
  lang: 'en',
  market: 'US',
  product_id: '101',
}

test('a guest asks for a product alone', async () => {
  expect(await fitPredictorDataSource.widget(dress)).toMatchObject({ product: { supported: true } })
  const { query } = (await sandbox.lastRequest('fit', 'GET /android/widget'))!
  expect(query).toEqual({ ...always, device_id: expect.anything() })
})

test('sizes arrive as they are named', async () => {
  const sizes = ['S & M', 'L/XL', '10 ½']
  const customer = createGid('Customer', 7002) as Agreed<string>
  const advice = await fitPredictorDataSource.widget(
    { ...dress, resourceId: '101' },
    customer,
    'S & M',
    sizes,
  )
  expect(advice.prediction).toMatchObject({ type: 'size', size: 'L/XL' })
  const { query } = (await sandbox.lastRequest('fit', 'GET /android/widget'))!
  expect(query).toMatchObject({ ...always, user_id: '7002', size: 'S & M', available_size: sizes })
})

test('what goes into the cart is told by its SKU', async () => {
  await fitPredictorDataSource.addToCart({ ...variant, sku: 'V10101' }, 2)
  const { query, body } = (await sandbox.lastRequest('fit', 'POST /events'))!
  expect(query).toMatchObject({ vendor_id: expect.anything(), env: 'prd' })
  expect(body.events).toEqual([
    { event_name: 'addtocart', event_time: expect.any(Number), variant_id: 'V10101', quantity: 2 },
  ])
})

test('failures carry the name of the operation', async () => {
  await sandbox.fault({ service: 'fit', status: 503 })
  await expect(fitPredictorDataSource.widget(dress)).rejects.toThrow('[fitPredictorWidget]')
  await expect(fitPredictorDataSource.addToCart(variant, 1)).rejects.toThrow('[fitPredictorAddToCart]')
})
