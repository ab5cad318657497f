import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'

/** Leads from an empty list to the shop. */
export function ShopCTA() {
  const { open } = useAppNavigation()
  return <Button tx="common.shopNow" onPress={() => open(ScreenName.Home)} style={$shopCTA.button} />
}

const $shopCTA = StyleSheet.create({ button: { width: 200, alignSelf: 'center' } })
