import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { OrderRecord, TrackingHistoryItem } from '@/api/records/order'
import { Pressable } from '@/components/buttons/Pressable'
import { EmptyIcon } from '@/components/notices/Empty'
import { Modal, useModal } from '@/components/notices/Modal'
import { usePictureSize } from '@/components/pictures/usePictureSize'
import { HTMLContent } from '@/components/texts/html'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** What has happened to an order so far, behind a link. */
export const OrderDeliveryHistory = ({ tracking }: { tracking: OrderRecord['parcelTracking'] }) => {
  const { isVisible, open, close } = useModal()
  if (!tracking) {
    return null
  }
  const history = tracking.parcelTrackingLines?.[0]?.trackingHistory

  return (
    <>
      <Pressable role="button" onPress={open} style={styles.link}>
        <Typography h4 link center>
          Zobrazit více informací
        </Typography>
      </Pressable>
      <Modal isVisible={isVisible} close={close} title="Historie objednávky">
        {history === null ? (
          <NoHistory />
        ) : (
          getRecords(history).map((event, index) => (
            <HistoryEvent key={event.statusChanged} event={event} isFirst={index === 0} />
          ))
        )}
      </Modal>
    </>
  )
}

const NoHistory = () => (
  <View style={styles.empty}>
    <EmptyIcon size={usePictureSize(0.5)} />
    <Typography center marginTop={gap.gap16}>
      Během pár minut zde najdete historii vaší objednávky.
    </Typography>
  </View>
)

const HistoryEvent = ({ event, isFirst }: { event: TrackingHistoryItem; isFirst: boolean }) => {
  const themeColors = useColors()
  return (
    <View style={[styles.event, !isFirst && { borderTopWidth: 1, borderColor: themeColors['border-tertiary'] }]}>
      <Typography h3 bold marginBottom={gap.gap4}>
        {TimeUtils.getLocalDate(event.statusChanged, TimeUtils.format.fullDateFormat)}
      </Typography>
      <HTMLContent html={event.title} />
    </View>
  )
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', marginTop: gap.gap8 },
  empty: { alignItems: 'center' },
  event: { paddingVertical: gap.gap12 },
})
