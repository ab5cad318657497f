import { ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { AddressesContext, DeliveryAddressComponent, useAccountAddresses } from '@/features/addresses'
import { makeScreen, type ScreenName, useAppNavigation, useRouteData } from '@/navigation'
import { type AddressRecord, KvoError } from '@/types'
import { reportError, useIsMounted } from '@/utils'

type RouteData = {
  addressId: string
  address: AddressRecord
  onDeleteError: (error: unknown) => void
}

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.AddressForm]: RouteData
  }
}

function AddressEditScreen() {
  const { address, onDeleteError = reportError } = useRouteData<RouteData>()
  const { pop } = useAppNavigation()
  const addressBook = useAccountAddresses()
  const isOpen = useIsMounted()
  // A link brings none.
  if (!address) return <NotFoundComponent />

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
