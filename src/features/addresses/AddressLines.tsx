import { Text } from '@/components/Text'
import type { AddressRecord } from '@/types'

/** Street and city, as they stand below the name. */
export const AddressLines = ({ address }: { address: AddressRecord }) => (
  <>
    <Text type="bodySm" text={address.address1} />
    {address.address2 ? <Text type="bodySm" text={address.address2} /> : null}
    <Text type="bodySm" text={`${address.city}, ${address.stateCode} ${address.postalCode}`} />
  </>
)
