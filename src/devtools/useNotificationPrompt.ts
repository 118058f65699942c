import { useEffect } from 'react'
import { alert } from '@/platform/dialogs/alert'
import { PERMISSION_ASK_STATUS } from '@/state/customer/createNotificationStateSlice'
import { useStore } from '@/state/store/useStore'
import { switchPush } from './switchPush'

/** Offers notifications once to who has them switched off and was never asked. */
export const useNotificationPrompt = () =>
  useEffect(() => {
    const { isPushEnabled, permissionAskStatus, resolvePushPermission } = useStore.getState().notifications
    if (!isPushEnabled && permissionAskStatus === PERMISSION_ASK_STATUS.NOT_DETERMINED) {
      void resolvePushPermission()
      alert('Povolit notifikace', undefined, [{ text: 'povolit', onPress: () => switchPush(true) }])
    }
  }, [])
