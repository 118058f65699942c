import type { ComponentType } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { Shop, ShopTypeVariantType } from '@/api/records/shop'
import { IconRyxCategory } from '@/components/icons/icons'
import { useApiInScreen } from '@/data/reading/useApi'
import { useOfficeStatus } from '@/shop/pickup/OfficeStatusProvider'
import { IconRyxCircle, IconUlozenkaCircle } from './networkIcons'

export const useOfficeDetail = (id: string) => useApiInScreen(CACHED_API.OFFICE_DETAIL, id)
export const useShopsData = () => useApiInScreen(CACHED_API.OFFICE)

type OfficeShop = Shop & { image: number; marker: number }

export type OfficeGroup = {
  id: 'RYX' | 'ULOZENKA'
  image: ComponentType<{ size?: number }>
  info: { filterName: string; name: string }
  count: number
  shops: OfficeShop[]
}

type GroupSource = Pick<OfficeGroup, 'id' | 'image' | 'info'> & {
  emptyImage: OfficeGroup['image']
  types: ShopTypeVariantType[]
  pictures: Pick<OfficeShop, 'image' | 'marker'>
}

const GROUPS: GroupSource[] = [
  {
    id: 'RYX',
    image: IconRyxCircle,
    emptyImage: IconRyxCategory,
    info: { filterName: 'Pobočky Ryxshop', name: 'RYX' },
    types: ['RYX_STORE', 'FRANCHISE'],
    pictures: {
      image: require('../../../../assets/img/icons/ryx.png'),
      marker: require('../../../../assets/img/ryxMarker.png'),
    },
  },
  {
    id: 'ULOZENKA',
    image: IconUlozenkaCircle,
    emptyImage: IconUlozenkaCircle,
    info: { filterName: 'Uloženka', name: 'ULOŽENKA' },
    types: ['ULOZENKA'],
    pictures: {
      image: require('../../../../assets/img/icons/ulozenka.png'),
      marker: require('../../../../assets/img/ulozenkaMarker.png'),
    },
  },
]

/** The shop's own stores and those of Uloženka. Other networks belong to no group. */
export const handleInitialization = (shops?: readonly Shop[] | null): OfficeGroup[] => {
  const known = getRecords(shops)
  return GROUPS.map(({ id, image, emptyImage, info, types, pictures }) => {
    const members = known.filter(({ type }) => types.includes(type)).map((shop) => ({ ...shop, ...pictures }))
    return { id, image: known.length > 0 ? image : emptyImage, info, count: members.length, shops: members }
  })
}

export const handleOnlyActive = (groups: OfficeGroup[], deactivatedIds: readonly string[]) =>
  groups.filter(({ id }) => !deactivatedIds.includes(id))

/** @public Unused so far. The shop's own stores and those of Uloženka. */
export const useOffice = (onlyActive = false) => {
  const { data, error } = useShopsData()
  const { deactivatedIdList } = useOfficeStatus()
  const groups = handleInitialization(data?.items)
  return { error, isDone: !!data, data: onlyActive ? handleOnlyActive(groups, deactivatedIdList) : groups }
}
