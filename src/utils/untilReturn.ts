import { AppState } from 'react-native'

/** Resolves when the shopper comes back from where the app has led them outside. */
export const untilReturn = () =>
  new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return
      subscription.remove()
      resolve()
    })
  })
