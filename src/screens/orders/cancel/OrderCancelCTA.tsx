import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Button } from '@/components/buttons/Button'
import { Modal } from '@/components/notices/Modal'
import { gap } from '@/theme/tokens'
import { StornoReasons } from './StornoReasons'
import { STORNO_TITLE, StornoSuccessModalContent } from './StornoSuccessModalContent'
import { isCancellable, useCancelOrder } from './useCancelOrder'

/** The button disappears as soon as the order is read as cancelled. The dialog stays open. */
export const OrderCancelCTA = ({ order }: { order: OrderRecord }) => {
  const [reason, setReason] = useState('NO_REASONS')
  const { dialog, cancelOrder, isSending, isCancelled, cancellable } = useCancelOrder(order, reason)

  return (
    <>
      {isCancellable(order) && (
        <Button status="OUTLINED" onPress={dialog.open} style={styles.button}>
          Stornovat objednávku
        </Button>
      )}
      <Modal
        isVisible={dialog.isVisible}
        close={dialog.close}
        oneLineTitle={false}
        title={isCancelled ? STORNO_TITLE : 'Zrušit položky objednávky'}
      >
        {isCancelled ? (
          <StornoSuccessModalContent cancellable={cancellable} close={dialog.close} />
        ) : (
          <StornoReasons
            reason={reason}
            setReason={setReason}
            cancelOrder={() => void cancelOrder()}
            isSending={isSending}
          />
        )}
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({ button: { marginTop: gap.gap16 } })
