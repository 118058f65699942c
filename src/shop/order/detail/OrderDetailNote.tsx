import type { OrderRecord } from '@/api/records/order'
import { YellowBox } from '@/components/notices/boxes'

export const OrderDetailNote = ({ customerCode, note }: Pick<OrderRecord, 'customerCode' | 'note'>) => (
  <>
    {customerCode ? <YellowBox leftText={`Označení objednávky: ${customerCode}`} /> : null}
    {note ? <YellowBox leftText={`Poznámka: ${note}`} /> : null}
  </>
)
