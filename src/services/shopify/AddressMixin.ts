import type { AddressRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { getAddressResId } from '@/utils/ids'
import type { Base, Constructor } from './Base'
import * as denormalizers from './denormalizers'
import { customerAddress, savedAddresses } from './normalizers/customer'
import type { SessionMixin } from './SessionMixin'
import { SessionEndedError, ShopifyAPIError, type UserError } from './ShopifyAPIError'
import type { AddressFragment } from './sdk/generated/graphql'

type Session = InstanceType<ReturnType<typeof SessionMixin<Constructor<Base>>>>
type AddressPayload =
  { customerAddress: AddressFragment | null; customerUserErrors: UserError[] } | null | undefined
/** An address that the service has not named yet. */
type NewAddress = Omit<AddressRecord, 'id'>

const kRequired = [
  'address1',
  'city',
  'countryCode',
  'firstName',
  'lastName',
  'postalCode',
  'stateCode',
] as const

function requireFields(source: string, address: NewAddress) {
  if (kRequired.some((field) => !address[field]?.trim())) {
    throw new ShopifyAPIError(source, 'Missing required address fields')
  }
}

export const AddressMixin = <T extends Constructor<Session>>(Parent: T) =>
  class extends Parent {
    async fetchSavedAddresses(): Promise<AddressRecord[]> {
      const { customer } = await this.asCustomer('fetchSavedAddresses', (customerAccessToken) =>
        this.sdk.savedAddresses({ customerAccessToken }),
      )
      if (!customer) throw new ShopifyAPIError('fetchSavedAddresses', 'Unable to fetch account details')
      return savedAddresses(customer)
    }

    async addSavedAddress(address: NewAddress): Promise<AddressRecord> {
      requireFields('addSavedAddress', address)
      const input = { address: denormalizers.address(address) }
      return this.saveAddress('addSavedAddress', 'Unable to add address', address, async (token) => ({
        payload: (await this.sdk.customerAddressCreate({ customerAccessToken: token, ...input }))
          .customerAddressCreate,
      }))
    }

    async editSavedAddress(address: AddressRecord): Promise<AddressRecord> {
      const { id } = address
      if (!id) throw new ShopifyAPIError('editSavedAddress', 'ID not specified', address)
      requireFields('editSavedAddress', address)
      const input = { id, address: denormalizers.address(address) }
      return this.saveAddress('editSavedAddress', 'Unable to edit address', address, async (token) => ({
        payload: (await this.sdk.customerAddressUpdate({ customerAccessToken: token, ...input }))
          .customerAddressUpdate,
      }))
    }

    async deleteSavedAddress(id: string): Promise<boolean> {
      const { customerAddressDelete } = await this.asCustomer('deleteSavedAddress', (customerAccessToken) =>
        this.sdk.customerAddressDelete({ id, customerAccessToken }),
      )
      return customerAddressDelete?.customerUserErrors.length === 0
    }

    /** That the service has the address is no success yet for who wants it to be the default one. */
    private async saveAddress(
      source: string,
      message: string,
      sent: NewAddress,
      send: (customerAccessToken: string) => Promise<{ payload: AddressPayload }>,
    ): Promise<AddressRecord> {
      const token = await this.requireToken(source)
      const { payload } = await this.asCustomer(source, send, token)
      const saved = payload?.customerAddress
      if (!saved || payload.customerUserErrors.length > 0) {
        throw new ShopifyAPIError(source, message, payload?.customerUserErrors)
      }
      const preferred = sent.preferred ? await this.makeDefault(token, source, saved.id) : false
      const record = customerAddress(saved) ?? {
        ...sent,
        id: saved.id,
        resourceId: getAddressResId(saved.id)[0],
      }
      return { ...record, preferred }
    }

    /** Tells whether the address is the default one afterwards. */
    private async makeDefault(token: string, source: string, addressId: string) {
      if (!(await this.isPresent(token))) throw new SessionEndedError(source)
      const { customerDefaultAddressUpdate: payload } = await this.asCustomer(
        source,
        (customerAccessToken) => this.sdk.customerDefaultAddressUpdate({ customerAccessToken, addressId }),
        token,
      )
      const errors = payload?.customerUserErrors
      if (errors?.length === 0) return true
      reportError(new ShopifyAPIError(source, 'Unable to set the default address', errors))
      const { defaultAddress } =
        (await this.sdk.savedAddresses({ customerAccessToken: token })).customer ?? {}
      return defaultAddress?.id === addressId
    }
  }
