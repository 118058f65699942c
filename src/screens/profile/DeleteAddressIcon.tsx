import { useNavigation } from '@react-navigation/native'
import { IconBin } from '@/components/icons/icons'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressAction } from '@/data/AddressProvider'
import type { RootStackParamList } from '@/navigation/routes'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

export const DeleteAddressIcon = ({ address }: { address: RootStackParamList['UpdateDeliveryAddress'] }) => {
  const navigation = useNavigation()
  const { removeDelAddress } = useAddressAction()

  const { run: remove } = useSingleRun(async () => {
    await removeDelAddress([address.address.id])
    // A customer who left while waiting must not be taken back once more.
    if (navigation.isFocused()) navigation.goBack()
  })

  return <HeaderIcon icon={IconBin} label="Odebrat adresu" onPress={remove} />
}
