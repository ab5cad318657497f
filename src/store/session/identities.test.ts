import Airship from '@ua/react-native-airship'
import branchSdk from 'react-native-branch'
import { configureAppTracking } from '@/analytics'
import { AuthType, type CustomerRecord } from '@/types'
import { delay } from '@/utils/async'
import { clearIdentities, setIdentities } from './identities'

const ana: CustomerRecord = {
  customerId: 'gid://shopify/Customer/7002',
  email: 'ana@shop.test',
  login: 'ana@shop.test',
  firstName: 'Ana',
  lastName: '',
  acceptsMarketing: false,
  authType: AuthType.Registered,
}

beforeEach(() => jest.clearAllMocks())

test('with consent the services learn who is shopping', async () => {
  await configureAppTracking(true)
  await setIdentities(ana)
  expect(Airship.contact.identify).toHaveBeenCalledWith('7002')
  expect(branchSdk.setIdentity).toHaveBeenCalledWith('7002')
})

test('once consent is withdrawn no slower run names the shopper again', async () => {
  await configureAppTracking(true)
  let answer = () => {}
  jest.mocked(Airship.contact.identify).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  const slow = setIdentities(ana)
  await delay(0)
  await configureAppTracking(false)
  await clearIdentities()
  answer()
  await slow
  await setIdentities(ana)

  expect(Airship.contact.identify).toHaveBeenCalledTimes(1)
  expect(Airship.contact.reset).toHaveBeenCalledTimes(1)
  expect(branchSdk.logout).toHaveBeenCalledTimes(1)
  expect(branchSdk.setIdentity).not.toHaveBeenCalled()
})
