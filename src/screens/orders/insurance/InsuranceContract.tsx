import { StyleSheet, View } from 'react-native'
import type { InsuranceContractRecord } from '@/api/records/afterSales'
import type { ProductListItem } from '@/api/records/product'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCheckFull, IconCross } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { hasProductPage } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type InsuranceContractHandlers = {
  productDetailHandler: (product: ProductListItem) => void
  orderDetailHandler: (orderId: string, orderCode: string) => void
}

type InsuranceContractProps = InsuranceContractHandlers & { insuranceInfo: InsuranceContractRecord }

export const InsuranceContract = ({
  insuranceInfo: { product, active, title, expirationDate, orderId, orderCode },
  productDetailHandler,
  orderDetailHandler,
}: InsuranceContractProps) => {
  const themeColors = useColors()
  const isLink = hasProductPage(product)
  const expiration = TimeUtils.getLocalDate(expirationDate)
  const { Icon, text, color } = active ? ACTIVE : INACTIVE

  return (
    <View style={[styles.contract, { borderColor: themeColors['background-secondary'] }]}>
      <Pressable
        role={isLink ? 'link' : undefined}
        disabled={!isLink}
        onPress={() => productDetailHandler(product)}
        style={styles.product}
      >
        <ProductPicture uri={product.thumbUrl} width={75} height={50} />
        <Typography h3 link={isLink} numberOfLines={2} style={styles.name}>
          {product.name}
        </Typography>
      </Pressable>
      <View style={styles.state}>
        <Icon size={16} color={themeColors[color]} />
        <Typography color={themeColors[color]}>{text}</Typography>
      </View>
      <Typography caption bold>
        {title}
      </Typography>
      {expiration !== '' && <Typography caption>Platnost do: {expiration}</Typography>}
      <View style={styles.order}>
        <Typography caption>Objednávka: </Typography>
        <Pressable role="link" hitSlop={12} onPress={() => orderDetailHandler(orderId, orderCode)}>
          <Typography caption link>
            {orderCode}
          </Typography>
        </Pressable>
      </View>
    </View>
  )
}

const ACTIVE = { Icon: IconCheckFull, text: 'Aktivní', color: 'icon-success' } as const
const INACTIVE = { Icon: IconCross, text: 'Neaktivní', color: 'text-error' } as const

const styles = StyleSheet.create({
  contract: { gap: gap.gap8, paddingVertical: gap.gap16, borderBottomWidth: 1 },
  product: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  name: { flex: 1 },
  state: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8 },
  order: { flexDirection: 'row' },
})
