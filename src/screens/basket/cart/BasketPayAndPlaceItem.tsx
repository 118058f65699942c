import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** Frames a product together with its gifts and services. */
export const ItemContainer = ({ title, children }: PropsWithChildren<{ title?: string }>) => {
  const themeColors = useColors()

  return (
    <View>
      {!!title && (
        <Typography bold marginBottom={gap.gap8}>
          {title}
        </Typography>
      )}
      <View
        style={[
          styles.frame,
          { borderColor: themeColors['border-tertiary'], backgroundColor: themeColors['background-primary'] },
        ]}
      >
        {children}
      </View>
    </View>
  )
}

type BasketPayAndPlaceItemProps = {
  imageUri?: string
  title: string
  /** The price in money, written out. */
  subtitle?: string | null
  titleColor?: string
  /** The two parts of the price that is paid partly with loyalty points. */
  points?: number | null
  betterPrice?: number
  usePoints?: boolean
  isTimedOut?: boolean
}

/** One product of an order that is about to be sent. Its price is hidden once the reservation has run out. */
export const BasketPayAndPlaceItem = ({
  imageUri,
  title,
  subtitle,
  titleColor,
  points,
  betterPrice,
  usePoints = false,
  isTimedOut = false,
}: BasketPayAndPlaceItemProps) => (
  <View style={[styles.row, isTimedOut && styles.timedOut]}>
    <View style={styles.picture}>
      <ProductPicture uri={imageUri} width={60} height={60} />
    </View>
    <View style={styles.texts}>
      <Typography color={titleColor}>{title}</Typography>
      {!!subtitle && !usePoints && !isTimedOut && <Typography semibold>{subtitle}</Typography>}
      {!!betterPrice && !!points && usePoints && !isTimedOut && (
        <Typography semibold>
          {getPriceAdvanced({ price: betterPrice })}
          <Typography semibold caption orange>
            {` +${points} b`}
          </Typography>
        </Typography>
      )}
    </View>
  </View>
)

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 3, padding: gap.gap8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  timedOut: { opacity: 0.5 },
  picture: { width: '20%', minWidth: 60 },
  texts: { flex: 1, marginLeft: gap.gap8 },
})
