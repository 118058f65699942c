import { FlatList, StyleSheet } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { WatchDogItem } from '@/api/records/watchdog'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { useWatchDogsData } from '@/data/watchdogs'
import { sizes } from '@/theme/tokens'
import { useRemoveWatchDog } from './useRemoveWatchDog'
import { WatchDog } from './WatchDog'

const WatchDogContainer = ({ item }: { item: WatchDogItem }) => (
  <WatchDog item={item} remove={useRemoveWatchDog(item.product.id).remove} />
)

/** The products whose price or stock the shop watches for the customer. */
export const WatchDogsPage = () => {
  const read = useWatchDogsData()
  const watchdogs = getRecords(read.data?.items).filter(({ product }) => product?.id)

  return (
    <PageContainer swr={read} isForCustomers fullscreen scrollable={false} animate={false}>
      {watchdogs.length > 0 ? (
        <FlatList
          data={watchdogs}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <WatchDogContainer item={item} />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <Empty title="Nic tady není" action="back" />
      )}
    </PageContainer>
  )
}

const styles = StyleSheet.create({ list: { padding: sizes.screenHorizontalPadding } })
