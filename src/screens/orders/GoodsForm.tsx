import type { PropsWithChildren, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Pressable } from '@/components/buttons/Pressable'
import { IconNotepad, IconPackage, IconToPick } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap, sizes } from '@/theme/tokens'
import { useColors, useTheme } from '@/theme/useColors'

type GoodsFormProps = PropsWithChildren<{
  /** The first and the last step; between them the goods come to the shop. */
  firstStep: string
  lastStep: string
  title: string
  product: ProductListItem
  /** Absent for goods without a page. */
  onProductPress?: () => void
  /** Says which piece of the product it is. */
  note: ReactNode
}>

/** A form with which goods go back to the shop. */
export const GoodsForm = ({ firstStep, lastStep, title, product, onProductPress, note, children }: GoodsFormProps) => {
  const themeColors = useColors()
  const isDark = useTheme() === 'DARK'
  const steps = [
    { Icon: IconNotepad, text: firstStep },
    { Icon: IconPackage, text: 'Zboží nám doneste na pobočku nebo pošlete poštou' },
    { Icon: IconToPick, text: lastStep },
  ]
  return (
    <KeyboardAwareScrollView
      style={{ backgroundColor: themeColors['background-primary'] }}
      contentContainerStyle={styles.form}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.steps}>
        {steps.map(({ Icon, text }) => (
          <View key={text} style={styles.row}>
            <Icon size={28} color={themeColors['icon-primary']} />
            <Typography style={styles.text}>{text}</Typography>
          </View>
        ))}
      </View>
      <Typography bold header role="heading">
        {title}
      </Typography>
      <View style={styles.row}>
        <ProductPicture uri={product.thumbUrl} width={50} height={75} />
        <View style={styles.text}>
          <Pressable role={onProductPress && 'link'} disabled={!onProductPress} onPress={onProductPress}>
            <Typography link={!!onProductPress} semibold={isDark}>
              {product.name}
            </Typography>
          </Pressable>
          {note}
        </View>
      </View>
      {children}
    </KeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({
  form: { gap: gap.gap16, padding: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  steps: { gap: gap.gap16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.gap16 },
  text: { flex: 1, gap: gap.gap8 },
})
