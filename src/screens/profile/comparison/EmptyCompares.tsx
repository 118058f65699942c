import { StackActions, useNavigation } from '@react-navigation/native'
import type { IconProps } from '@/components/icons/icons'
import { IconEmptyCompareProducts, IconEmptyCompareProductsDM } from '@/components/icons/pictures'
import { Empty } from '@/components/notices/Empty'
import { useTheme } from '@/theme/useColors'

const EmptyCompareIcon = ({ size }: IconProps) => {
  const Picture = useTheme() === 'DARK' ? IconEmptyCompareProductsDM : IconEmptyCompareProducts
  return <Picture size={size} />
}

export const EmptyCompares = () => {
  const navigation = useNavigation()

  const goShopping = () => {
    // The account must not open with an empty comparison next time.
    navigation.dispatch(StackActions.popToTop())
    navigation.navigate('Home')
  }

  return (
    <Empty
      title="Nemáte žádné produkty k porovnání"
      icon={EmptyCompareIcon}
      action={{ title: 'Začněte nakupovat', onPress: goShopping }}
    />
  )
}
