import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native'
import { shopifyDataSource } from '@/services/shopify'
import type { AddressRecord } from '@/types'
import { AddressesContext, DeliveryAddressComponent, useAccountAddresses } from '.'

type Book = { addresses: Record<string, unknown>[] }

const onClose = jest.fn()

const Page = ({ address }: { address: AddressRecord }) => (
  <AddressesContext value={useAccountAddresses()}>
    <DeliveryAddressComponent address={address} onClose={onClose} />
  </AddressesContext>
)

async function editSavedAddress(saved: object) {
  onClose.mockClear()
  await sandbox.data({ customers: [{ id: 7001, addresses: [{ lastName: 'Byron', ...saved }] }] })
  await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  const [address] = await shopifyDataSource.fetchSavedAddresses()
  await render(<Page address={address!} />, { wrapper: AppFrame })
}

const enter = async (label: string, text: string) => {
  const field = screen.getByLabelText(label)
  await fireEvent.changeText(field, text)
  await fireEvent(field, 'blur')
}

async function update() {
  await userEvent.press(screen.getByRole('button', { name: 'Update' }))
  await waitFor(() => expect(onClose).toHaveBeenCalled())
  const { customers } = (await sandbox.data({ customers: [{ id: 7001 }] })) as { customers: Book[] }
  return customers[0]?.addresses[0]
}

test.each([
  { phone: '+12015550123', province: 'CA', zip: '92101-1234' },
  { phone: '+44 20 7946 0958', firstName: 'Zoë', lastName: "O'Neil-Müller" },
  { phone: '+44 20 7946 0958', country: 'GB', province: 'England', zip: 'SW1A 1AA' },
  { phone: '02 5550 1234', country: 'AU', province: 'WA', zip: '6000' },
  { phone: '+1 (416) 555-0123', country: 'CA', province: 'Ontario', zip: 'K1A 0B1' },
  { phone: '+49 (0)30 123456-78', country: 'DE', province: 'Berlin', zip: '10115', address2: 'c/o Byron' },
])('another city leaves all else of an address as it was: %j', async (saved) => {
  await editSavedAddress(saved)
  await enter('City', 'Springfield')
  expect(await update()).toMatchObject({ ...saved, city: 'Springfield' })
})

test('abroad, postal codes and phone numbers have other lengths', async () => {
  await editSavedAddress({
    phone: '+61 2 5550 1234',
    country: 'AU',
    province: 'New South Wales',
    zip: '2000',
  })
  await enter('ZIP Code', '0800')
  await enter('State', 'NT')
  await enter('Phone Number', '+61 (8) 5550-12345')
  expect(await update()).toMatchObject({
    country: 'AU',
    province: 'NT',
    zip: '0800',
    phone: '+618555012345',
  })
})

test('a new number of an address at home has the ten digits of this country', async () => {
  await editSavedAddress({ phone: '+12015550123' })
  await enter('Phone Number', '+44 20 7946 0958')
  expect(screen.getByText('Please enter a valid phone number.')).toBeOnTheScreen()
  await enter('Phone Number', '+1 (214) 555-0100')
  expect(await update()).toMatchObject({ phone: '2145550100' })
})
