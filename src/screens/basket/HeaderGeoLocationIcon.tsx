import { IconGeoLocation } from '@/components/icons/icons'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { useRefreshLocation } from './pickup/useRefreshLocation'

export const HeaderGeoLocationIcon = () => {
  const [, refresh] = useRefreshLocation()
  return <HeaderIcon icon={IconGeoLocation} label="Najít moji polohu" onPress={refresh} />
}
