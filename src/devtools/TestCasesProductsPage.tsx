import { FlatList, StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { TestCaseProduct } from '@/api/records/testCase'
import { Pressable } from '@/components/buttons/Pressable'
import { Template } from '@/components/page/Template'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { useApiInScreen } from '@/data/reading/useApi'
import type { ScreenProps } from '@/navigation/routes'
import { TileName } from '@/shop/product/TileName'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { colors } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { TestCaseHeading } from './TestCaseHeading'

export const useTestCasesProducts = (typeId: string) => useApiInScreen(CACHED_API.TEST_CASES_PRODUCTS, typeId)

const ProductTile = ({ name, thumbUrl, onPress }: TestCaseProduct & { onPress: () => void }) => {
  const borderColor = useColors()['border-productTile']
  return (
    <Pressable role="button" onPress={onPress} style={[styles.tile, { borderColor }]}>
      <View style={styles.picture}>
        <ImageWithLoader source={{ uri: thumbUrl }} width={65} height={90} />
      </View>
      <View style={styles.name}>
        <TileName name={name} lines={3} />
      </View>
    </Pressable>
  )
}

export const TestCasesProductsPage = ({ route }: ScreenProps<'TestCasesProducts'>) => {
  const openProduct = useOpenProduct()
  const { title, typeId } = route.params
  const products = getRecords(useTestCasesProducts(typeId).data)

  return (
    <Template fullscreen scrollable={false}>
      <TestCaseHeading title={title} />
      <FlatList
        data={products}
        numColumns={2}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ProductTile {...item} onPress={() => openProduct(item)} />}
        contentContainerStyle={styles.list}
      />
    </Template>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 15, paddingHorizontal: 10 },
  // Two tiles of 170 are wider than the narrowest phones.
  tile: {
    width: 170,
    maxWidth: '46%',
    height: 181,
    margin: '2%',
    borderWidth: 1,
    borderRadius: 10,
    alignItems: 'center',
  },
  picture: {
    width: '100%',
    height: 110,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  name: { height: 60, marginTop: 5, paddingHorizontal: 5, justifyContent: 'center' },
})
