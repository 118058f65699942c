import { IconBin } from '@/components/icons/icons'
import { useLeaving } from '@/components/page/useLeaving'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressAction } from '@/data/AddressProvider'
import { HeaderIcon } from '@/shop/header/HeaderIcon'

/** Nothing on a page that was opened without an address. */
export const DeleteAddressIcon = ({ id }: { id?: string }) => {
  const leave = useLeaving()
  const { removeDelAddress } = useAddressAction()

  const { run: remove } = useSingleRun(async (removedId: string) => {
    await removeDelAddress([removedId])
    leave()
  })

  return id ? <HeaderIcon icon={IconBin} label="Odebrat adresu" onPress={() => remove(id)} /> : null
}
