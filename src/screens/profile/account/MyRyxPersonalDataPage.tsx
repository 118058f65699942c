import { failsAs } from '@/api/askShop'
import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { Button, getVariant } from '@/components/buttons/Button'
import { Spacer } from '@/components/layout/Spacer'
import { Accordion } from '@/components/lists/Accordion'
import { Modal, useModal } from '@/components/notices/Modal'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useEndSession } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'

/**
 * Whether the account is gone: then the shop refuses its session. This is asked only when the answer to the deletion
 * got lost.
 */
const isDeleted = () => failsAs('signedOut', makeRequest({ url: 'user/data', method: 'GET' }, [401]))

const useDeleteAccountHandler = () => {
  const endSession = useEndSession()

  const { run: handleDelete, isRunning: isLoading } = useSingleRun(async () => {
    const result = await trySending(REQUEST_API.USER_CANCEL(), POPUP.deleteAccountError, {
      hasFixedText: true,
      isDone: isDeleted,
    })
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    // The account took its session with it: there is none to sign out of.
    void endSession()
    Popup.show(POPUP.deleteAccountSuccess, 'LONG')
  })

  return { handleDelete, isLoading }
}

const TITLE = 'Smazání účtu'

/** Where a customer deletes the account. */
export const MyRyxPersonalDataPage = () => {
  const dialog = useModal()
  const { handleDelete, isLoading } = useDeleteAccountHandler()

  return (
    <Template padding animate={false}>
      <Accordion title={TITLE} isFullWidth withContentPadding>
        <Typography>Požaduji úplné smazání mého uživatelského účtu.</Typography>
        <Spacer height={gap.gap16} />
        <Button status="SECONDARY" onPress={dialog.open}>
          Smazat účet
        </Button>
      </Accordion>
      <Modal isVisible={dialog.isVisible} close={dialog.close} title={TITLE}>
        <Typography>
          Potvrzením souhlasíte s úplným smazáním vašeho uživatelského účtu. Spolu se smazáním vás také odhlásíme z
          aplikace.
        </Typography>
        <Spacer height={gap.gap16} />
        <Button onPress={handleDelete} variant={getVariant(isLoading, false)}>
          Smazat účet
        </Button>
      </Modal>
    </Template>
  )
}
