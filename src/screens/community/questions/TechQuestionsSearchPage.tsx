import { type ComponentProps, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { TechQuestionProductRecord } from '@/api/records/technicalQuestion'
import { PartFailure } from '@/components/notices/PartFailure'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { hasFailed } from '@/components/page/pageErrors'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import type { ReadHandle } from '@/data/reading/useApi'
import type { ScreenProps } from '@/navigation/routes'
import { MemoSearchButton } from '@/shop/search/SearchButton'
import { gap, sizes } from '@/theme/tokens'
import { TechQuestionsCarousel } from './TechQuestionsCarousel'
import { TechQuestionsSearchProducts } from './TechQuestionsSearchProducts'
import {
  PRODUCT_PLACEHOLDER,
  useLastBoughtProductsData,
  useLastVisitedProductsData,
  useSearchProductsTechQuestionsData,
} from './techQuestions'

type LastProductsProps = Omit<ComponentProps<typeof TechQuestionsCarousel>, 'products'> & {
  read: ReadHandle<TechQuestionProductRecord[]>
}

/** Shows nothing until the products are known. */
const LastProducts = ({ read, ...carousel }: LastProductsProps) =>
  read.data ? (
    <TechQuestionsCarousel {...carousel} products={read.data} />
  ) : (
    hasFailed(read) && (
      <PartFailure text={`${carousel.title} se nepodařilo načíst.`} onRetry={() => void read.mutate()} />
    )
  )

type Choose = (product: TechQuestionProductRecord) => void

const FoundProducts = ({ onPress }: { onPress: Choose }) => {
  const [searchText, setSearchText] = useState('')
  const { found, hasFailed, retry } = useSearchProductsTechQuestionsData(searchText)

  return (
    <TechQuestionsSearchProducts
      data={found?.answer}
      searchText={searchText}
      setSearchText={setSearchText}
      onPress={onPress}
    >
      {hasFailed && <PartFailure text="Produkty se nepodařilo vyhledat." onRetry={retry} />}
      {!found && !hasFailed && <LoadingLayout hasDelay={false} />}
    </TechQuestionsSearchProducts>
  )
}

/** Asks which product the customer has a question about. */
export const TechQuestionsSearchPage = ({ navigation }: ScreenProps<'TechQuestionsSearch'>) => {
  const [isSearching, setIsSearching] = useState(false)
  const visited = useLastVisitedProductsData()
  const bought = useLastBoughtProductsData()
  const choose: Choose = (product) => navigation.navigate('TechQuestionsProductDetail', { product })

  return (
    <ViewWithBackground>
      {isSearching ? (
        <FoundProducts onPress={choose} />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <Typography header semibold role="heading" marginBottom={gap.gap12}>
            Jakého zboží se dotaz týká?
          </Typography>
          <MemoSearchButton text={PRODUCT_PLACEHOLDER} onPress={() => setIsSearching(true)} />
          <LastProducts title="Naposledy navštívené produkty" read={visited} onPress={choose} />
          <LastProducts title="Naposledy zakoupené produkty" read={bought} onPress={choose} />
        </ScrollView>
      )}
    </ViewWithBackground>
  )
}

const styles = StyleSheet.create({
  page: { padding: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
