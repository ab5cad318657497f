import { render, screen } from '@testing-library/react-native'
import type { DeliveryReturnsMessage } from '@/types'
import { getCurrencyValue } from '@/utils/money'
import { ExtendedReturns } from './ExtendedReturns'
import { getVendorCollection } from './getVendorCollection'
import { ShippingRules } from './ShippingRules'

const usual = 'Usually ships within 1-2 business days.'

test.each([
  { rules: { price: 15, returnable: true }, texts: ['Free Shipping & Easy Returns', usual] },
  { rules: { price: 15 }, texts: ['Free Shipping', usual] },
  { rules: { price: 14.99, returnable: true }, texts: [usual] },
  { rules: { handlingTime: '3-5d' }, texts: ['Usually ships within 3-5 business days.'] },
  { rules: { restrictedStates: ['NY'] }, texts: [`${usual} Currently not shipping to NY.`] },
  { rules: { restrictedStates: ['NY', 'NJ'] }, texts: [`${usual} Currently not shipping to NY or NJ.`] },
  {
    rules: { restrictedStates: ['NY', 'NJ', 'CT'] },
    texts: [`${usual} Currently not shipping to NY, NJ, or CT.`],
  },
])('shipping with $rules reads $texts', async ({ rules: { price, ...rules }, texts }) => {
  await render(<ShippingRules {...rules} price={price === undefined ? price : getCurrencyValue(price)} />)
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts)
})

const message: DeliveryReturnsMessage = {
  expeditedVendors: new Set(),
  guaranteedDeliveryBy: '12/24',
  extendedReturnsThrough: '1/05',
  showExtendedReturns: false,
  showGuaranteedDelivery: false,
  useHolidayLanguage: false,
}
const expedited = new Set(['Acme'])
const delivery = 'Guaranteed delivery by 12/24.'
const fastDelivery = 'Guaranteed delivery by 12/24 with expedited shipping.'
const returns = 'Extended returns through 1/05.'

test.each([
  { change: { expeditedVendors: expedited }, lines: [] },
  { change: { showGuaranteedDelivery: true }, lines: [delivery] },
  { change: { showExtendedReturns: true }, lines: [returns] },
  { change: { showExtendedReturns: true, expeditedVendors: expedited }, lines: [fastDelivery, returns] },
  { change: { showExtendedReturns: true, expeditedVendors: new Set(['Bolt']) }, lines: [returns] },
  {
    change: { showExtendedReturns: true, useHolidayLanguage: true },
    lines: ['Extended holiday returns through 1/05.'],
  },
  { change: { showGuaranteedDelivery: true, guaranteedDeliveryBy: '' }, lines: [] },
])('a message with $change reads $lines', async ({ change, lines }) => {
  await render(<ExtendedReturns messagingConfig={{ ...message, ...change }} vendorId="Acme" />)
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(lines)
})

test.each([
  { brandInfo: { brand: 'Acme', isLuxe: true }, condition: undefined, tag: 'Acme' },
  { brandInfo: { brand: 'Bolt', isLuxe: true }, condition: undefined, tag: 'luxe' },
  { brandInfo: { brand: 'Bolt' }, condition: 'Preowned - Good', tag: 'preowned' },
  { brandInfo: { brand: 'Bolt' }, condition: undefined, tag: undefined },
])('$brandInfo $condition belongs to the collection $tag', ({ tag, ...product }) => {
  const collections = ['preowned', 'luxe', 'Acme'].map((id) => ({ id, tag: id }))
  const vendor = { vendorId: 'Acme', collections, displayWideImage: false, pickupInStore: false }
  expect(getVendorCollection(vendor, product)?.tag).toBe(tag)
})
