import { StyleSheet, View } from 'react-native'
import type { InvoiceRecord } from '@/api/records/afterSales'
import { IconDocs, IconShare } from '@/components/icons/icons'
import { EnvType } from '@/core/environments'
import { TimeUtils } from '@/core/TimeUtils'
import { getPriceAdvanced } from '@/shop/product/price'
import { useEnvironmentType } from '@/state/session/environmentHooks'
import { gap } from '@/theme/tokens'
import { DOCUMENT_ROW_HEIGHT, type DocumentRow, DocumentTable } from './DocumentTable'
import { transformBillTypeToText } from './invoices'
import { useDownload } from './useDownload'

export type BillContainerProps = InvoiceRecord & {
  onCodePress?: (code: string) => void
  onOrderPress?: (orderId: string) => void
}

/** The installations that offer a download for tests. */
const DOWNLOADING: EnvType[] = [EnvType.TEST1, EnvType.TEST2]

export const BillContainer = ({
  code,
  date,
  type,
  orderId,
  orderCode,
  amountWithVat,
  paidWithVat,
  onCodePress,
  onOrderPress,
}: BillContainerProps) => {
  const { downloadPdf } = useDownload(code)
  const hasDownload = DOWNLOADING.includes(useEnvironmentType())
  const rows: DocumentRow[] = [
    { label: 'Číslo faktury', text: code, Icon: IconShare, onPress: onCodePress && (() => onCodePress(code)) },
    { label: 'Datum', text: TimeUtils.getLocalDate(date) },
    { label: 'Typ', text: transformBillTypeToText(type) },
    { label: 'Cena (s DPH)', text: getPriceAdvanced({ price: amountWithVat }) ?? '' },
    { label: 'Zaplaceno (s DPH)', text: getPriceAdvanced({ price: paidWithVat }) ?? '' },
    { label: 'Objednávka', text: orderCode, onPress: onOrderPress && (() => onOrderPress(orderId)) },
    ...(hasDownload ? [{ label: 'Ke stažení', text: code, Icon: IconDocs, onPress: downloadPdf }] : []),
  ]

  return (
    <View style={styles.bill}>
      <DocumentTable rows={rows} />
    </View>
  )
}

const styles = StyleSheet.create({
  // All are equally high, whichever rows they have.
  bill: { height: 7 * DOCUMENT_ROW_HEIGHT, justifyContent: 'center', marginTop: gap.gap8 },
})
