export { PickupLocationsModal } from './PickupLocations'
