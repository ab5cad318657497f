import { sandbox } from '@test/sandbox'
import { shopifyDataSource } from '@/services/shopify'
import { createGid } from '@/utils/ids'
import { partnerDataSource } from './index'
import { shopifyJwt } from './normalizers/shopifyJwt'

const ada = createGid('Customer', 7001)

test('the customer’s token is exchanged, kept and forgotten', async () => {
  const { token: accessToken } = await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  const token = await partnerDataSource.generateShopifyJwt(ada, 'ada@shop.test', accessToken)
  const minutesLeft = (token.expiresAt.getTime() - Date.now()) / 60_000
  expect(minutesLeft).toBeGreaterThan(58)
  expect(minutesLeft).toBeLessThanOrEqual(60)

  await partnerDataSource.setShopifyJwt(token)
  expect(await partnerDataSource.getShopifyJwt()).toEqual(token)
  await partnerDataSource.deleteShopifyJwt()
  expect(await partnerDataSource.getShopifyJwt()).toBeUndefined()
})

test('a token that names no end has ended', () => {
  const payload = Buffer.from('{"name":"Zoë?>"}').toString('base64url')
  expect(shopifyJwt({ shopifyJwt: `a.${payload}.b` }).expiresAt).toEqual(new Date(0))
})

test('a deleted account is gone, and only its owner can delete it', async () => {
  const { token } = await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  await expect(partnerDataSource.deleteAccount(createGid('Customer', 7002), token)).rejects.toThrow('401')
  await partnerDataSource.deleteAccount(ada, token)
  await expect(partnerDataSource.fetchCustomerLoyalty(ada)).rejects.toThrow('404')
  await expect(shopifyDataSource.login('ada@shop.test', 'Passw0rd1')).rejects.toThrow()
  expect((await sandbox.lastRequest('partner', 'DELETE /partner/users/:userId'))?.query).toEqual({
    access_token: token,
  })
})
