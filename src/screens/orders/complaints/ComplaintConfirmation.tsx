import { StyleSheet, View } from 'react-native'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import type { ProductListItem } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { BlueBox } from '@/components/notices/boxes'
import { Modal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { type DateValue, TimeUtils } from '@/core/TimeUtils'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { CopiedNumber } from '../CopiedNumber'

export type ComplaintConfirmationProps = {
  data: ComplainableProductRecord
  isVisible: boolean
  close: () => void
  toComplaintForm: (purchase: ComplainableProductRecord) => void
}

const ChosenProduct = ({ product: { name, thumbUrl } }: { product: ProductListItem }) => {
  const color = useColors()['form-label-focused']
  return (
    <View style={styles.product}>
      <ProductPicture uri={thumbUrl} width={40} height={40} />
      <Typography color={color} style={styles.name}>
        {name}
      </Typography>
    </View>
  )
}

const DateLine = ({ label, date }: { label: string; date: DateValue }) => {
  const day = TimeUtils.getLocalDate(date)
  return day === '' ? null : (
    <Typography>
      {label} <Typography semibold>{day}</Typography>
    </Typography>
  )
}

/** For goods of which the customer has one piece. */
export const ComplaintConfirmation = ({ data, isVisible, close, toComplaintForm }: ComplaintConfirmationProps) => (
  <Modal isVisible={isVisible} close={close} title="Nová reklamace" scrollable={false}>
    <View style={styles.content}>
      <ChosenProduct product={data.product} />
      <View style={styles.lines}>
        <DateLine label="Koupeno:" date={data.bought} />
        <DateLine label="Záruka do:" date={data.warrantyExpiration} />
        <CopiedNumber label="Objednávka č." number={data.orderNumber} confirmation="Číslo objednávky zkopírováno" />
      </View>
      <Button onPress={() => toComplaintForm(data)}>Reklamovat</Button>
    </View>
  </Modal>
)

/** For goods of which there are more pieces: the complaint is about one of them. */
export const ComplaintConfirmationWithSerialNumbers = ({
  data,
  isVisible,
  close,
  toComplaintForm,
}: ComplaintConfirmationProps) => {
  const borderColor = useColors()['border-quaternary']
  const bought = TimeUtils.getLocalDate(data.bought)

  return (
    <Modal isVisible={isVisible} close={close} title="Nová reklamace">
      <ChosenProduct product={data.product} />
      <BlueBox text="U tohoto produktu evidujeme více sériových čísel. Vyberte, prosím, u kterého sériového čísla chcete založit reklamaci." />
      <View style={[styles.pieces, data.serialNumbers.length > 2 && styles.manyPieces]}>
        {data.serialNumbers.map((serialNumber) => (
          <View key={serialNumber} style={[styles.piece, { borderColor }]}>
            <Typography semibold>Sériové číslo: {serialNumber}</Typography>
            {bought !== '' && <Typography caption>Koupeno: {bought}</Typography>}
            <Typography caption>Objednávka č. {data.orderNumber}</Typography>
            <Button
              aria-label={`Reklamovat: sériové číslo ${serialNumber}`}
              onPress={() => toComplaintForm({ ...data, serialNumbers: [serialNumber] })}
            >
              Reklamovat
            </Button>
          </View>
        ))}
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  content: { gap: gap.gap16, padding: sizes.screenHorizontalPadding, paddingTop: 0 },
  product: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  name: { flex: 1 },
  lines: { gap: gap.gap8 },
  pieces: { gap: gap.gap16 },
  manyPieces: { paddingBottom: gap.gap24 },
  piece: { gap: gap.gap8, padding: gap.gap12, borderWidth: 1, borderRadius: sizes.borderRadius },
})
