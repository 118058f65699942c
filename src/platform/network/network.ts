import { addNetworkStateListener } from 'expo-network'

/** Calls the listener each time a lost connection is back. The result ends it. */
export const onReconnect = (listener: () => void) => {
  let isOffline = false
  const subscription = addNetworkStateListener(({ isConnected }) => {
    if (isOffline && isConnected) {
      listener()
    }
    isOffline = isConnected === false
  })
  return () => subscription.remove()
}
