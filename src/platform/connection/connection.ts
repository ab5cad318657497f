import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'

const isOnline = ({ isConnected = true }: NetworkState) => isConnected

/** Whether the device is connected, on phones and in browsers alike. */
export const connection = {
  /** Tells of each change between connected and not. */
  onChange(listener: (isConnected: boolean) => void): () => void {
    // Android tells of a connection that was there all along, but not that there is none.
    let last = getNetworkStateAsync().then(isOnline, () => true)
    // It also reports each change between mobile data and a local network.
    const subscription = addNetworkStateListener((state) => {
      last = last.then((wasConnected) => {
        const isConnected = isOnline(state)
        if (isConnected !== wasConnected) listener(isConnected)
        return isConnected
      })
    })
    return () => subscription.remove()
  },
}
