import { StyleSheet, View } from 'react-native'
import type { ComplaintRecord, StateCodeEnum } from '@/api/records/afterSales'
import { IconAccepted, IconCancel, IconCheck, IconClock, IconReceiving, IconSending } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { hasProductPage, useOpenProduct } from '@/shop/product/useOpenProduct'
import type { ColorTable } from '@/theme/colorTokens'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ClaimedProduct } from '../ClaimedProduct'
import { CopiedNumber } from '../CopiedNumber'

/** Nothing for a state that this version does not know. */
const getStateInfoIcon = (state: StateCodeEnum, table: ColorTable) => {
  switch (state) {
    case 'NEW':
      return { Icon: IconClock, color: table['icon-primary'] }
    case 'CANCELLED':
    case 'FINISHED_NON_ACCEPTED':
      return { Icon: IconCancel, color: table['icon-error'] }
    case 'FINISHED':
    case 'FINISHED_ACCEPTED':
      return { Icon: IconAccepted, color: table['icon-success'] }
    case 'ACCEPTED_FROM_CUSTOMER':
      return { Icon: IconCheck, color: table['icon-success'] }
    case 'SENT_TO_SERVICE':
      return { Icon: IconSending, color: table['icon-primary'] }
    case 'RECEIVED_FROM_SERVICE':
      return { Icon: IconReceiving, color: table['icon-primary'] }
    default:
      return undefined
  }
}

export const ComplaintProduct = ({ item }: { item: ComplaintRecord }) => {
  const { product, statecode, disputeStateInfo, rmaCode, stateDate } = item
  const openProduct = useOpenProduct()
  const themeColors = useColors()
  const day = TimeUtils.getLocalDate(stateDate)

  return (
    <View style={[styles.complaint, { borderColor: themeColors['border-primary'] }]}>
      <ClaimedProduct
        product={product}
        onProductPress={hasProductPage(product) ? () => openProduct(product) : undefined}
        stateIcon={getStateInfoIcon(statecode, themeColors)}
        stateText={disputeStateInfo}
      >
        <CopiedNumber
          size={SMALL}
          label="Číslo reklamace:"
          number={rmaCode}
          confirmation="Číslo reklamace zkopírováno"
        />
        {!!product.manufacturerCode && (
          <Typography size={SMALL} selectable>
            Kód výrobce: {product.manufacturerCode}
          </Typography>
        )}
        {day !== '' && <Typography size={SMALL}>Datum: {day}</Typography>}
      </ClaimedProduct>
    </View>
  )
}

const SMALL = 12

const styles = StyleSheet.create({
  complaint: { minHeight: 200, gap: gap.gap8, paddingVertical: gap.gap16, borderBottomWidth: 1 },
})
