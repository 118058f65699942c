import { FlatList, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { Button } from '@/components/buttons/Button'
import { Spacer } from '@/components/layout/Spacer'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { gap, sizes } from '@/theme/tokens'
import { useUserProductListsData } from './productLists'
import { UserProductListItem } from './UserProductListItem'

export const UserProductListsPage = ({ navigation }: ScreenProps<'UserProductLists'>) => {
  const read = useUserProductListsData()
  const lists = getRecords(read.data?.items)

  return (
    <PageContainer swr={read} isForCustomers fullscreen scrollable={false}>
      <View style={styles.content}>
        {lists.length > 0 ? (
          <FlatList
            data={lists}
            keyExtractor={({ id }) => id}
            refreshing={read.isValidating}
            onRefresh={() => read.mutate()}
            ListFooterComponent={<Spacer height={100} />}
            renderItem={({ item, index }) => (
              <UserProductListItem
                list={item}
                withBorderBottom={index < lists.length - 1}
                onListPress={() => {
                  const { id: listId, title, commentary, visibility } = item
                  navigation.navigate('UserProductListDetail', { listId, title, commentary, visibility })
                }}
              />
            )}
          />
        ) : (
          <Empty title="Nic tady není" action="back" />
        )}
      </View>
      <Button onPress={() => navigation.navigate('RootProductCreateUserList')} style={styles.button}>
        Vytvořit nový seznam
      </Button>
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  button: { marginHorizontal: sizes.screenHorizontalPadding, marginVertical: gap.gap12 },
})
