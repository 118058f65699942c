import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { gap, sizes } from '@/theme/tokens'
import { TechQuestionsCarousel } from './TechQuestionsCarousel'
import { TechQuestionsSearchProducts } from './TechQuestionsSearchProducts'
import { PRODUCT_PLACEHOLDER, useLastBoughtProductsData, useLastVisitedProductsData } from './techQuestions'

/** Asks which product the customer has a question about. */
export const TechQuestionsSearchPage = ({ navigation }: ScreenProps<'TechQuestionsSearch'>) => {
  const [isSearching, setIsSearching] = useState(false)
  const visited = useLastVisitedProductsData()
  const bought = useLastBoughtProductsData()
  const choose = (product: TechQuestionProductRecord) => navigation.navigate('TechQuestionsProductDetail', { product })

  return (
    <ViewWithBackground>
      {isSearching ? (
        <TechQuestionsSearchProducts onPress={choose} />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <Typography header semibold role="heading" marginBottom={gap.gap12}>
            Jakého zboží se dotaz týká?
          </Typography>
          <MemoSearchButton text={PRODUCT_PLACEHOLDER} onPress={() => setIsSearching(true)} />
          <TechQuestionsCarousel title="Naposledy navštívené produkty" read={visited} onPress={choose} />
          <TechQuestionsCarousel title="Naposledy zakoupené produkty" read={bought} onPress={choose} />
        </ScrollView>
      )}
    </ViewWithBackground>
  )
}

const styles = StyleSheet.create({
  page: { padding: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
