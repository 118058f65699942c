import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { copyText } from '@/core/copyText'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const DeliveryDateSection = ({ deliveryData }: Pick<ThankYouParams, 'deliveryData'>) => {
  const themeColors = useColors()
  const date = deliveryData?.name

  return (
    <View style={[styles.box, { borderColor: themeColors['border-tertiary'] }]}>
      <Typography h3 center>
        Předpokládaný termín doručení
      </Typography>
      {date ? (
        <Pressable
          role="button"
          aria-label={`Zkopírovat termín doručení ${date}`}
          hitSlop={12}
          onPress={() => copyText(date, 'Termín doručení zkopírován')}
        >
          <Typography h3 bold success>
            {date}
          </Typography>
        </Pressable>
      ) : (
        <Typography h3 bold color={themeColors['unknown-delivery-text']}>
          neznámý
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: gap.gap4,
    marginVertical: gap.gap24,
    padding: gap.gap12,
    borderWidth: 1,
    borderRadius: border.radiusLarge,
  },
})
