import { useNavigation } from '@react-navigation/native'
import { IconNotepad } from '@/components/icons/icons'
import type { ProductListVisibility } from '@/navigation/routes'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

const VISIBILITIES: string[] = ['PRIVATE', 'PUBLIC', 'HIDDEN'] satisfies ProductListVisibility[]
const isVisibility = (value: string): value is ProductListVisibility => VISIBILITIES.includes(value)

type ModifyUserListIconProps = {
  productListId: string
  productListTitle: string
  productListCommentary?: string
  possibleProductListVisibility: string
}

export const ModifyUserListIcon = ({ possibleProductListVisibility, ...list }: ModifyUserListIconProps) => {
  const navigation = useNavigation()
  const productListVisibility = isVisibility(possibleProductListVisibility) ? possibleProductListVisibility : 'PRIVATE'
  const edit = () => navigation.navigate('RootProductUpdateUserList', { ...list, productListVisibility })

  return <HeaderIcon icon={IconNotepad} label="Upravit seznam" onPress={edit} />
}
