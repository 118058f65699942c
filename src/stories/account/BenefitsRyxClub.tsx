import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { IconB2bSale, IconGift, IconTruck } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type BenefitsRyxClubProps = {
  onSalePress: () => void
  onDeliveryPress: () => void
  onVouchersPress: () => void
  onConditionsPress: () => void
}

/** How points are earned, and what they buy. */
export const BenefitsRyxClub = ({
  onSalePress,
  onDeliveryPress,
  onVouchersPress,
  onConditionsPress,
}: BenefitsRyxClubProps) => {
  const themeColors = useColors()
  const benefits = [
    {
      Icon: IconB2bSale,
      title: 'Slevy na produkty',
      caption: 'Udělej si radost a\u00a0obdržené body za\u00a0nákup využij jako slevu k\u00a0nákupu produktů.',
      button: 'To chci',
      onPress: onSalePress,
    },
    {
      Icon: IconTruck,
      title: 'Doprava zdarma',
      caption: 'Vyměň část nasbíraných bodů a\u00a0nech si svou objednávku doručit zdarma.',
      button: 'Jdu na to',
      onPress: onDeliveryPress,
    },
    {
      Icon: IconGift,
      title: 'Dárkové poukazy',
      caption: 'Netroufáš si vybrat dárek sám(a)? Nevadí. Pořiď svým blízkým dárkový poukaz.',
      button: 'Chci poukaz',
      onPress: onVouchersPress,
    },
  ]

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.panel}>
      <Typography h2 bold role="heading">
        Jak bodíky získám?
      </Typography>
      <Typography>
        Každých utracených 10 Kč na RYX =<Typography bold> 1 bod </Typography>
        na konto. Registrace do RYX.Klubu = okamžitých <Typography bold>100 bodů.</Typography>
      </Typography>
      {benefits.map(({ Icon, title, caption, button, onPress }) => (
        <View key={title} style={[styles.benefit, { backgroundColor: themeColors['background-last-searched'] }]}>
          <Icon size={32} color={themeColors['icon-primary']} />
          <Typography bold>{title}</Typography>
          <Typography caption center>
            {caption}
          </Typography>
          <Button status="OUTLINED" onPress={onPress} style={styles.button}>
            {button}
          </Button>
        </View>
      ))}
      <Pressable role="link" onPress={onConditionsPress} style={styles.conditions}>
        <Typography caption style={styles.underlined}>
          Všeobecné podmínky RYX.Klubu
        </Typography>
      </Pressable>
      <Typography h2 bold center role="heading">
        Vyberte si z naší zvýhodněné nabídky
      </Typography>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: { padding: sizes.screenHorizontalPadding, gap: gap.gap16 },
  benefit: { alignItems: 'center', gap: gap.gap12, padding: gap.gap16, borderRadius: border.radiusLarge },
  button: { alignSelf: 'stretch' },
  conditions: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
})
