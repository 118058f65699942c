import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { MultipleTap } from '@/components/buttons/MultipleTap'
import { IconWhiteRyxLogo, Logo } from '@/components/icons/logos'
import { Spacer } from '@/components/layout/Spacer'
import { ListItem, RIGHT_ARROW_ICON } from '@/components/lists/ListItem'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { VERSION } from '@/core/system'
import { useTheme } from '@/theme/useColors'

const LOGO_WIDTH = 220

export const AboutPage = () => {
  const { navigate } = useNavigation()
  const ShopLogo = useTheme() === 'DARK' ? IconWhiteRyxLogo : Logo

  return (
    <Template>
      <View style={styles.logo}>
        <ShopLogo size={LOGO_WIDTH} />
      </View>
      <MultipleTap touchesNum={3} onPress={() => navigate('TestingPage')}>
        <Typography center size={15} testID="testIDVersionNumber">
          Verze {VERSION.number}
        </Typography>
      </MultipleTap>
      <Spacer height={40} />
      <ListItem
        bottomBorder
        withHorizontalPadding
        withLeftMargin={false}
        icon={RIGHT_ARROW_ICON}
        iconTitle={{ title: 'Upozornění třetích stran' }}
        onPress={() => navigate('LicensesPage')}
      />
    </Template>
  )
}

const styles = StyleSheet.create({ logo: { height: 88, alignItems: 'center', justifyContent: 'center' } })
