import { NavigationContext } from '@react-navigation/native'
import { use } from 'react'
import { translate } from '@/i18n'
import { ModalName, ScreenName } from '@/navigation/names'
import type { RouteParams } from '@/navigation/types'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { addressOpener } from '@/platform/addressOpener'
import { isValueOf, KvoError } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import type { TextProps } from '../Text'

/** Gives the function that leads to a target, whatever kind it is of. */
export function useLinkTarget({ tx, txOptions, text }: Pick<TextProps, 'tx' | 'txOptions' | 'text'>) {
  const { open, push, showModal } = useAppNavigation()
  const navigation = use(NavigationContext)

  const isInModal = () => {
    const { routes = [], index = 0 } = navigation?.getState() ?? {}
    return isValueOf(ModalName, routes[index]?.name)
  }
  return (to: string, state?: RouteParams) => {
    // Pushed, a screen would lie under the modal.
    if (isValueOf(ScreenName, to)) return isInModal() ? open(to, state) : push(to, state)
    if (isValueOf(ModalName, to)) return void showModal(to, state).catch(noop)
    if (to.startsWith('mailto:')) return void openMail(to)
    const page = { title: tx ? translate(tx, txOptions) : text, ...state, uri: to }
    if (isInModal()) showModal(ModalName.WebView, page).catch(noop)
    else push(ScreenName.WebView, page)
  }
}

async function openMail(address: string) {
  try {
    if (await addressOpener.canOpen(address)) await addressOpener.open(address)
    else reportError(new KvoError('InlineLink', { message: 'The system cannot open this kind of address' }))
  } catch (cause) {
    reportError(new KvoError('InlineLink', { message: 'Opening the address failed', cause }))
  }
}
