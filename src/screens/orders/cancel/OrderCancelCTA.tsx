import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Button } from '@/components/buttons/Button'
import { Modal, useModal } from '@/components/notices/Modal'
import { gap } from '@/theme/tokens'
import { StornoReasons } from './StornoReasons'
import { StornoSuccessModalContent } from './StornoSuccessModalContent'
import { useCancelOrder } from './useCancelOrder'

const CANCELLABLE = ['YES', 'DO_NOT_TAKE_OVER']

/** The dialog outlasts the button, which goes as soon as the order reads as cancelled. */
export const OrderCancelCTA = ({ order }: { order: OrderRecord }) => {
  const { isVisible, open, close } = useModal()
  const [reason, setReason] = useState('NO_REASONS')
  // A customer who has closed the dialog meanwhile must still learn what to do with the parcel.
  const { cancelOrder, buttonVariant, cancelled } = useCancelOrder(order, reason, open)
  const isOffered = !order.canceled && !!order.orderId && CANCELLABLE.includes(order.cancellable)

  return (
    <>
      {isOffered && (
        <Button status="OUTLINED" onPress={open} style={styles.button}>
          Stornovat objednávku
        </Button>
      )}
      <Modal
        isVisible={isVisible}
        close={close}
        oneLineTitle={false}
        title={cancelled === null ? 'Zrušit položky objednávky' : 'Objednávka byla stornována'}
      >
        {cancelled === null ? (
          <StornoReasons
            reason={reason}
            setReason={setReason}
            cancelOrder={cancelOrder}
            buttonVariant={buttonVariant}
          />
        ) : (
          <StornoSuccessModalContent cancellable={cancelled} close={close} />
        )}
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({ button: { marginTop: gap.gap16 } })
