import { StyleSheet, View } from 'react-native'
import type { CartItem } from '@/api/records/cart'
import { IconButton } from '@/components/buttons/IconButton'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCross, IconPlusCircle } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { isNotDefined } from '@/core/presence'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type CartVoucher = { id: string; count: number; title: string; moneySaved: number }

export const transformCartItemToVouchers = ({ product, count, discount }: CartItem): CartVoucher | null =>
  isNotDefined(discount?.nominalValue)
    ? null
    : { id: product.id, count, title: discount.title ?? '', moneySaved: discount.nominalValue }

type YellowSaleBlockProps = { sale: CartVoucher; removeDiscountVoucher: (id: string) => void }

export const YellowSaleBlock = ({ sale, removeDiscountVoucher }: YellowSaleBlockProps) => {
  const themeColors = useColors()

  return (
    <View style={styles.voucher}>
      <View
        style={[
          styles.box,
          { borderColor: themeColors['yellowbox-border'], backgroundColor: themeColors['yellowbox-background'] },
        ]}
      >
        <Typography caption style={styles.title}>
          {sale.title}
        </Typography>
        <View style={styles.saved}>
          <Typography caption semibold right>
            Celkem ušetříte
          </Typography>
          <Typography caption semibold right>
            {getPriceAdvanced({ price: sale.moneySaved })}
          </Typography>
        </View>
      </View>
      <IconButton
        icon={IconCross}
        label={`Odebrat poukaz: ${sale.title}`}
        size={20}
        color={themeColors['icon-secondary']}
        onPress={() => removeDiscountVoucher(sale.id)}
        style={styles.cross}
      />
    </View>
  )
}

type ProductSaleProps = {
  data: CartVoucher[]
  removeDiscountVoucher: (id: string) => void
  openProductSaleForm: () => void
}

/** The vouchers of the basket, and the way to add one. */
export const ProductSale = ({ data, removeDiscountVoucher, openProductSaleForm }: ProductSaleProps) => (
  <View style={styles.block}>
    <Pressable role="link" onPress={openProductSaleForm} style={styles.add}>
      <IconPlusCircle size={20} color={useColors()['background-MenuItemBadge-arrow']} />
      <Typography style={styles.addText}>Chci využít dárkový nebo slevový poukaz</Typography>
    </Pressable>
    {data.map(
      (sale) =>
        sale.count > 0 && <YellowSaleBlock key={sale.id} sale={sale} removeDiscountVoucher={removeDiscountVoucher} />,
    )}
  </View>
)

const styles = StyleSheet.create({
  block: { marginBottom: gap.gap12 },
  add: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginBottom: gap.gap4 },
  addText: { flex: 1, marginLeft: gap.gap8 },
  voucher: { flexDirection: 'row', alignItems: 'center', marginBottom: gap.gap8 },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', borderWidth: 1, padding: gap.gap12 },
  title: { flex: 1 },
  saved: { maxWidth: '40%', marginLeft: gap.gap8 },
  cross: { marginRight: -gap.gap12 },
})
