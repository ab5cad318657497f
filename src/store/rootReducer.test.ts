import { accountActions } from './account/accountSlice'
import { loyaltyActions } from './loyalty/loyaltySlice'
import { type RootState, rootReducer } from './rootReducer'

/** What belongs to the shop or the phone, whoever is there. `cartKeeper` takes the customer from the cart. */
const kLasting = [
  'cart.data',
  'cart.shippingAddress',
  'cart.loyaltyPotential',
  'config.loyalty',
  'flags.state',
  'loyalty.campaigns',
  'recentlyViewed.list',
]

test('all that the store holds of a customer goes with them', () => {
  const held = { value: 'of the customer' }
  const fill = (fields: object) => Object.fromEntries(Object.keys(fields).map((field) => [field, held]))
  const slices = Object.entries(rootReducer(undefined, { type: 'start' }))
  const signedIn = Object.fromEntries(slices.map(([name, fields]) => [name, fill(fields)]))
  const signOut = [{ type: accountActions.logout.done, value: true }, { type: loyaltyActions.logout }]
  const left = signOut.reduce(rootReducer, signedIn as unknown as RootState)
  const kept = Object.entries(left).flatMap(([name, fields]) =>
    Object.entries(fields).flatMap(([field, value]) => (value === held ? `${name}.${field}` : [])),
  )
  expect(kept.sort()).toEqual(kLasting.sort())
})
