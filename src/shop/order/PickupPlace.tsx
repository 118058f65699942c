import { StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { Shop } from '@/api/records/shop'
import { OpenHourChanges, OpeningHours } from '@/shop/pickup/OpeningHours'
import { ShopMap } from '@/shop/pickup/ShopMap'
import { gap } from '@/theme/tokens'

/** When and where an order can be picked up. */
export const PickupPlace = ({ shop }: { shop: Shop }) => {
  const openHourChanges = getRecords(shop.openHourChanges)
  const openHours = getRecords(shop.openHours)

  return (
    <>
      {openHourChanges.length > 0 && <OpenHourChanges hours={openHourChanges} style={styles.changes} />}
      {openHours.length > 0 && <OpeningHours hours={openHours} />}
      <ShopMap shop={shop} />
    </>
  )
}

const styles = StyleSheet.create({ changes: { marginBottom: gap.gap12 } })
