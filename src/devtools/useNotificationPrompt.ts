import { useEffect } from 'react'
import { alert } from '@/platform/dialogs/alert'
import { PERMISSION_ASK_STATUS } from '@/state/customer/createNotificationStateSlice'
import type { StoreState } from '@/state/store/SliceBuilder'
import { useStore } from '@/state/store/useStore'
import { switchPush } from './switchPush'

const isPromptDue = ({ notifications: { isPushEnabled, permissionAskStatus } }: StoreState) =>
  !isPushEnabled && permissionAskStatus === PERMISSION_ASK_STATUS.NOT_DETERMINED

/** Offers notifications once to a customer who has them switched off and was never asked. */
export const useNotificationPrompt = () => {
  const isDue = useStore(isPromptDue)

  useEffect(() => {
    // An effect can run twice: the store knows at once that the question was asked.
    if (isDue && isPromptDue(useStore.getState())) {
      void useStore.getState().notifications.resolvePushPermission()
      alert('Povolit notifikace', undefined, [{ text: 'povolit', onPress: () => switchPush(true) }])
    }
  }, [isDue])
}
