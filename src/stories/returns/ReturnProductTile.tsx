import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconCancel, IconCheck, IconClock } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { ClaimedProduct } from '@/screens/orders/ClaimedProduct'
import { CopiedNumber } from '@/screens/orders/CopiedNumber'
import type { ColorTable } from '@/theme/colorTokens'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { ReturnProductRecord, ReturnProductStateCode } from './returnRecords'

/** Nothing for a state that the shop has invented since. */
const getStateInfoIcon = (state: ReturnProductStateCode, table: ColorTable) => {
  switch (state) {
    case 'NEW':
      return { Icon: IconClock, color: table['icon-primary'] }
    case 'ACCEPTED_FROM_CUSTOMER':
      return { Icon: IconClock, color: colors.orangeDarken2 }
    case 'FINISHED':
      return { Icon: IconCheck, color: table['icon-success'] }
    case 'CANCELLED':
      return { Icon: IconCancel, color: table['text-error'] }
    default:
      return undefined
  }
}

const getDisputeStateInfoColor = (state: ReturnProductStateCode, table: ColorTable) =>
  state === 'NEW' ? table['text-primary'] : getStateInfoIcon(state, table)?.color

type ReturnProductTileProps = {
  item: ReturnProductRecord
  onPress: (item: ReturnProductRecord) => void
  withBorder: boolean
}

export const ReturnProductTile = ({ item, onPress, withBorder }: ReturnProductTileProps) => {
  const { product, disputeStateInfo, stateCode, rmaReturnFormId, serialNumber, createDate } = item
  const themeColors = useColors()
  const day = TimeUtils.getLocalDate(createDate)

  return (
    <View style={[styles.tile, withBorder && styles.divided, { borderColor: themeColors['border-quaternary'] }]}>
      <ClaimedProduct
        product={product}
        stateIcon={getStateInfoIcon(stateCode, themeColors)}
        stateText={disputeStateInfo}
        stateTextColor={getDisputeStateInfoColor(stateCode, themeColors)}
      >
        <CopiedNumber
          label="Formulář pro vrácení:"
          number={rmaReturnFormId}
          confirmation="Číslo reklamace zkopírováno"
        />
        {serialNumber ? <Typography selectable>Sériové číslo: {serialNumber}</Typography> : null}
        {day !== '' && <Typography>Datum: {day}</Typography>}
        <Button status="OUTLINED" onPress={() => onPress(item)}>
          <Typography caption color={themeColors['border-button-outlined']}>
            Formulář pro vrácení
          </Typography>
        </Button>
      </ClaimedProduct>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { gap: gap.gap8, paddingVertical: gap.gap16 },
  divided: { borderBottomWidth: 1 },
})
