import { ScreenWrapper } from '@/components'
import { makeScreen } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { AddressBookGhost } from './AddressBookGhost'
import { SavedAddresses } from './SavedAddresses'

function AddressBookScreen() {
  const customerId = useAppSelector(selectCustomerId)
  return <ScreenWrapper disableScroll>{customerId ? <SavedAddresses /> : <AddressBookGhost />}</ScreenWrapper>
}

export const AddressBook = makeScreen(AddressBookScreen, [], true)
