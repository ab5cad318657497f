import { addNetworkStateListener } from 'expo-network'

/** Whether the device is connected, on phones and in browsers alike. */
export const connection = {
  /** Tells of each change between connected and not. */
  onChange(listener: (isConnected: boolean) => void): () => void {
    let wasConnected = true
    // A phone also reports each change between mobile data and a local network.
    const subscription = addNetworkStateListener(({ isConnected = true }) => {
      if (isConnected !== wasConnected) listener(isConnected)
      wasConnected = isConnected
    })
    return () => subscription.remove()
  },
}
