import { StyleSheet } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { YellowBox } from '@/components/notices/boxes'
import { gap } from '@/theme/tokens'

export const OrderDetailNote = ({ customerCode, note }: Pick<OrderRecord, 'customerCode' | 'note'>) => (
  <>
    {customerCode ? <YellowBox leftText={`Označení objednávky: ${customerCode}`} style={styles.box} /> : null}
    {note ? <YellowBox leftText={`Poznámka: ${note}`} style={styles.box} /> : null}
  </>
)

const styles = StyleSheet.create({ box: { marginTop: gap.gap12 } })
