import { addNetworkStateListener } from 'expo-network'

const listeners = new Set<() => void>()
let isOffline = false

// One listener of the system for all of ours: a new one, added while there is no connection, could not tell that it comes
// back.
addNetworkStateListener(({ isConnected }) => {
  if (isOffline && isConnected) {
    for (const listener of listeners) listener()
  }
  isOffline = isConnected === false
})

/** Calls the listener each time a lost connection is back. The result ends it. */
export const onReconnect = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
