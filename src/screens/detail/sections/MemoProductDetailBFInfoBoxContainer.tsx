import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { CountdownAvailability, useCountdownAvailability } from '@/shop/offers/countdown'
import { useBlackFridayFullListUrlTitle, useBlackFridayTreeItemId } from '@/state/customer/webConfigHooks'
import { border, colors, gap } from '@/theme/tokens'
import type { SectionProps } from '../page/section'

/** Leads from a product of the Black Friday event to all the others. */
export const MemoProductDetailBFInfoBoxContainer = ({ detail: { product } }: SectionProps) => {
  const navigation = useNavigation()
  const categoryId = useBlackFridayTreeItemId()
  const categoryName = useBlackFridayFullListUrlTitle() ?? 'Black Friday na Ryxshop'
  const offer = useCountdownAvailability(product.saleableTo, product.saleableFrom, product.timeLimitedOffer)

  const openOffers = () => {
    if (categoryId) {
      navigation.navigate('SpecCategoryList', { id: categoryId, name: categoryName })
    } else {
      Popup.show('Chybí odkaz na kategorii Black Friday.')
    }
  }

  return (
    offer !== CountdownAvailability.NEVER_ACTIVE && (
      <View style={styles.box}>
        <Typography white>Tento produkt je součásti nabídky Black Friday, stejně jako hromada dalších...</Typography>
        <Pressable role="button" onPress={openOffers} style={styles.button}>
          <Typography white center>
            Zobrazit další slevy
          </Typography>
        </Pressable>
      </View>
    )
  )
}

const styles = StyleSheet.create({
  box: {
    marginVertical: gap.gap8,
    padding: gap.gap16,
    borderRadius: border.radiusLarge,
    backgroundColor: colors.black,
  },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    marginTop: gap.gap16,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 22,
  },
})
