import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { VoucherRecord, VoucherState } from '@/api/records/afterSales'
import { Button } from '@/components/buttons/Button'
import { IconCheckFull, IconClock, IconCross, IconExternal, type IconProps } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import type { ColorTable } from '@/theme/colorTokens'
import { colors, gap } from '@/theme/tokens'
import { useOpenWebPage } from './useOpenWebPage'

type Look = { Icon: ComponentType<IconProps>; text: string; getColor: (table: ColorTable) => string; testID?: string }

const getActiveColor = (table: ColorTable) => table['icon-voucher-active']

const LOOKS: Partial<Record<VoucherState, Look>> = {
  WAITING: { Icon: IconClock, text: 'Ověřuje se', getColor: getActiveColor },
  FUTURE: { Icon: IconClock, text: 'Nepropásněte', getColor: getActiveColor },
  EXPIRED: { Icon: IconCross, text: 'Vypršelo', getColor: () => colors.red },
  USED: { Icon: IconCheckFull, text: 'Uplatněno', getColor: getActiveColor, testID: 'testIDUsedVoucherInfoText' },
  CANCELLED: {
    Icon: IconCross,
    text: 'Zrušeno',
    getColor: (table) => table['text-timeline-red'],
    testID: 'testIDCancelledVoucherInfoText',
  },
}

const PartnerButton = ({ url }: { url: string | null }) => {
  const openWebPage = useOpenWebPage()
  return (
    <Button onPress={() => openWebPage(url)}>
      <View style={styles.line}>
        <Typography semibold white>
          Uplatnit
        </Typography>
        <IconExternal size={14} color={colors.white} />
      </View>
    </Button>
  )
}

/** What can be done with a voucher, or why nothing can. A code is entered in the basket, all else on the partner's page. */
export const getOrderStatus = (
  state: VoucherState,
  activationUrl: VoucherRecord['activationUrl'],
  table: ColorTable,
  openModal: () => void,
  emissionType: VoucherRecord['emissionType'],
) => {
  if (state === 'ASSIGNED') {
    return emissionType === 'DISCOUNT_CODE' ? (
      <Button onPress={openModal}>Jak uplatnit</Button>
    ) : (
      <PartnerButton url={activationUrl} />
    )
  }
  const look = LOOKS[state]
  if (!look) {
    return null
  }
  const { Icon, text, getColor, testID } = look
  const color = getColor(table)
  return (
    <View style={styles.line}>
      <Icon size={18} color={color} />
      <Typography caption semibold color={color} testID={testID}>
        {text}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8 } })
