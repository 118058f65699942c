import { useNavigation } from '@react-navigation/native'
import { IconHome } from '@/components/icons/icons'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

export const ReturnHomeIcon = () => {
  const navigation = useNavigation()
  return <HeaderIcon icon={IconHome} label="Moje RYX" onPress={() => navigation.navigate('UserRyx')} />
}
