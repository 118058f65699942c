import { StyleSheet, View } from 'react-native'
import { IconShare } from '@/components/icons/icons'
import { gap } from '@/theme/tokens'
import { DocumentTable } from './DocumentTable'
import type { PreparedNote } from './deliveryNotes'

export const DeliveryNote = ({ deliveryNote }: { deliveryNote: PreparedNote }) => {
  const { code, date, orderId, orderCode, invoiceCode, onCodePress, onOrderPress, onInvoicePress } = deliveryNote
  return (
    <View style={styles.note}>
      <DocumentTable
        rows={[
          { label: 'Kód', text: code, Icon: IconShare, onPress: onCodePress && (() => onCodePress(code)) },
          { label: 'Datum', text: date },
          { label: 'Objednávka', text: orderCode, onPress: onOrderPress && (() => onOrderPress(orderId)) },
          {
            label: 'Faktura',
            text: invoiceCode,
            Icon: IconShare,
            onPress: onInvoicePress && (() => onInvoicePress(invoiceCode)),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ note: { marginTop: gap.gap16 } })
