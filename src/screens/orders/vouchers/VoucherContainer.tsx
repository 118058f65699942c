import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { VoucherRecord } from '@/api/records/afterSales'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCopy } from '@/components/icons/icons'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import { TimeUtils } from '@/core/TimeUtils'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useOpenWebPage } from './useOpenWebPage'
import { getOrderStatus } from './VoucherStatus'

/** Shown for a code that has not been issued yet. */
const emptyVoucherCode = 'XXX-XXXX-XXX-XXXX'
const NO_CODE = '–'
const NOT_FILLED = '[nevyplněno]'

const isCopyable = ({ code, state }: VoucherRecord) => code !== emptyVoucherCode && code !== NO_CODE && state !== 'USED'

const CodeRow = ({ voucher, children }: { voucher: VoucherRecord; children: ReactNode }) => {
  const linkColor = useColors()['text-link']
  if (!isCopyable(voucher)) {
    return children
  }
  const copyCodeToClipboard = () => copyText(voucher.code, 'Zkopírováno do schránky')
  return (
    <Pressable
      role="button"
      aria-label={`Zkopírovat kód ${voucher.code}`}
      hitSlop={12}
      onPress={copyCodeToClipboard}
      style={styles.code}
    >
      {children}
      <IconCopy size={12} color={linkColor} />
    </Pressable>
  )
}

type VoucherContainerProps = { item: VoucherRecord; onOrderPress: (orderId: string) => void }

/** A voucher looks like a ticket: what it gives above the tear line, how to use it below. */
export const VoucherContainer = ({ item, onOrderPress }: VoucherContainerProps) => {
  const { title, text, code, date, state, orderCode, orderId, infoUrl, activationUrl, emissionType } = item
  const themeColors = useColors()
  const manual = useModal()
  const openWebPage = useOpenWebPage()
  const day = TimeUtils.getLocalDate(date)

  return (
    <View>
      <View style={[styles.part, { backgroundColor: themeColors['background-secondary'] }]}>
        <Typography center semibold>
          {title || NOT_FILLED}
        </Typography>
        <Typography center caption>
          {text || NOT_FILLED}
        </Typography>
      </View>
      <View style={styles.tearLine}>
        <View style={[styles.dots, { borderColor: themeColors['background-primary'] }]} />
      </View>
      <View style={[styles.part, { backgroundColor: themeColors['background-voucher-lowerPart'] }]}>
        <CodeRow voucher={item}>
          <Typography semibold testID="testIDVoucherItemCode">
            {code}
          </Typography>
        </CodeRow>
        {day !== '' && (
          <Typography caption>
            {state === 'EXPIRED' ? 'Vypršelo: ' : 'K uplatnění do: '}
            {day}
          </Typography>
        )}
        {orderCode && orderId ? (
          <Pressable role="link" hitSlop={8} onPress={() => onOrderPress(orderId)}>
            <Typography caption>
              Z objednávky č.{' '}
              <Typography caption link>
                {orderCode}
              </Typography>
            </Typography>
          </Pressable>
        ) : null}
        {infoUrl ? (
          <Pressable role="link" hitSlop={8} onPress={() => openWebPage(infoUrl)}>
            <Typography caption link>
              Více informací
            </Typography>
          </Pressable>
        ) : null}
        {getOrderStatus(state, activationUrl, themeColors, manual.open, emissionType)}
      </View>
      <Modal isVisible={manual.isVisible} close={manual.close} title="Jak uplatnit?">
        <View style={styles.manual}>
          <Typography center>Slevový kód či dárkový certifikát můžete zadat do políčka v košíku.</Typography>
          <CodeRow voucher={item}>
            <Typography h2 bold>
              {code}
            </Typography>
          </CodeRow>
        </View>
      </Modal>
    </View>
  )
}

const RADIUS = 7

const styles = StyleSheet.create({
  part: { alignItems: 'center', gap: gap.gap12, padding: gap.gap16, borderRadius: RADIUS },
  // A phone draws a dotted line only as a whole frame, of which all but the upper side is cut off.
  tearLine: { height: 2, marginTop: -2, marginHorizontal: RADIUS, overflow: 'hidden' },
  dots: { borderWidth: 2, borderStyle: 'dotted' },
  code: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8 },
  manual: { alignItems: 'center', gap: gap.gap16 },
})
