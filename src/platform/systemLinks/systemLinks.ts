import { Linking } from 'react-native'
import type { SystemLinks } from './types'

export const systemLinks: SystemLinks = {
  getInitial: () => Linking.getInitialURL(),
  listen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
