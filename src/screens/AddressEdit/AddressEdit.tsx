import { ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { AddressesContext, DeliveryAddressComponent, useAccountAddresses } from '@/features/addresses'
import { makeScreen, type ScreenName, useAppNavigation, useRouteData } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { type AddressRecord, KvoError } from '@/types'
import { reportError, useIsMounted } from '@/utils'

type RouteData = {
  addressId: string
  address: AddressRecord
  /** The customer whose address it is */
  ownerId: string
  onDeleteError: (error: unknown) => void
}

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.AddressForm]: RouteData
  }
}

function AddressEditScreen() {
  const { address, ownerId, onDeleteError = reportError } = useRouteData<RouteData>()
  const { pop } = useAppNavigation()
  const addressBook = useAccountAddresses()
  const customerId = useAppSelector(selectCustomerId)
  const isOpen = useIsMounted()
  // A link brings no address, and the route still holds it when somebody else has signed in.
  if (!address || (customerId && customerId !== ownerId)) return <NotFoundComponent />
  // The session has ended, and its customer may be about to sign in again.
  if (!customerId) return null

  const remove = async () => {
    await addressBook.delete(address.id).then((isRemoved) => {
      if (!isRemoved)
        onDeleteError(new KvoError('deleteSavedAddress', { message: 'The service has refused' }))
    }, onDeleteError)
    if (isOpen.current) pop()
  }
  return (
    <AddressesContext value={addressBook}>
      <ScreenWrapper disableScroll enableKeyAvoid>
        <DeliveryAddressComponent address={address} onClose={pop} onDelete={remove} />
      </ScreenWrapper>
    </AddressesContext>
  )
}

export const AddressEdit = makeScreen(AddressEditScreen, [], true)
