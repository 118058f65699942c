import { useNavigation } from '@react-navigation/native'
import { IconNotepad } from '@/components/icons/icons'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { getProductListVisibility } from './lists/productListVisibility'

type ModifyUserListIconProps = {
  productListId: string
  productListTitle: string
  productListCommentary?: string
  possibleProductListVisibility: string
}

export const ModifyUserListIcon = ({ possibleProductListVisibility, ...list }: ModifyUserListIconProps) => {
  const navigation = useNavigation()
  const productListVisibility = getProductListVisibility(possibleProductListVisibility)
  const edit = () => navigation.navigate('RootProductUpdateUserList', { ...list, productListVisibility })

  return <HeaderIcon icon={IconNotepad} label="Upravit seznam" onPress={edit} />
}
