import { useNavigation } from '@react-navigation/native'
import { IconBin } from '@/components/icons/icons'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressAction } from '@/data/AddressProvider'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

/** Nothing above a page that was opened without an address. */
export const DeleteAddressIcon = ({ id }: { id?: string }) => {
  const navigation = useNavigation()
  const { removeDelAddress } = useAddressAction()

  const { run: remove } = useSingleRun(async (removedId: string) => {
    await removeDelAddress([removedId])
    // A customer who left while waiting must not be taken back once more.
    if (navigation.isFocused()) navigation.goBack()
  })

  return id ? <HeaderIcon icon={IconBin} label="Odebrat adresu" onPress={() => remove(id)} /> : null
}
