import { ModalName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { addressOpener } from '@/platform/addressOpener'
import { isValueOf } from '@/types'
import { noop } from '@/utils/async'
import { getTitleString, type MenuItem } from './menuItems'

export function useMenuRouting(onPress?: (item: MenuItem) => void) {
  const { push, showModal } = useAppNavigation()
  return (item: MenuItem) => {
    const { destination, callback } = item
    if (!destination) return callback?.()
    const { uri, state, external } = typeof destination === 'string' ? { uri: destination } : destination
    if (external) return void addressOpener.open(uri ?? '').catch(noop)
    if (isValueOf(ModalName, uri)) return void showModal(uri).catch(noop)
    if (uri) push(uri, { title: getTitleString(item.title), ...state })
    onPress?.(item)
  }
}
