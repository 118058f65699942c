import { log } from '@/core/log'
import { push } from '@/platform/services/push'
import { useStore } from '@/state/store/useStore'

/** The push service first: what the application shows must be what the phone gets. */
export const switchPush = async (isEnabled: boolean) => {
  try {
    await push.setEnabled(isEnabled)
    await useStore.getState().notifications.setIsPushEnabled(isEnabled)
  } catch (failure) {
    void log.error('Push notifications could not be switched', failure)
  }
}
