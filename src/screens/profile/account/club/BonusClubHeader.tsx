import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { useUserData } from '@/data/userData'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getWebPageUrl } from '../menus/infoMenuActions'

const SPENDING = 'Teď si můžete pořídit například dopravu ZDARMA, slevy na produkty, nebo vsadit body ve Kvelárně.'
const EARNING = 'Můžete je ale jednoduše nasbírat! \nKaždých utracených 10 Kč = 1 bod na váš účet.'

export const BonusClubHeader = () => {
  const points = useUserData().data?.bonusPoints
  const themeColors = useColors()
  const { openLink } = useInAppBrowser()

  return (
    <View style={[styles.header, { backgroundColor: themeColors['background-bonusClubHeader'] }]}>
      <Typography h2 bold role="heading">
        {points ? `Máte ${points} bodů` : 'Nemáte žádné body'}
      </Typography>
      <Typography>{points ? SPENDING : EARNING}</Typography>
      <Button onPress={() => openLink(getWebPageUrl('/ryx-klub'))}>Přejít na web Ryxshop</Button>
    </View>
  )
}

const styles = StyleSheet.create({ header: { padding: sizes.screenHorizontalPadding, gap: gap.gap12 } })
