import { useState } from 'react'
import type { TechQuestionReviewHit } from '@/api/records/technicalQuestion'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { ReviewsDiscussionsSection } from '@/screens/community/questions/help/ReviewsDiscussionsSection'
import { TechQuestionsProductDetail } from '@/screens/community/questions/help/TechQuestionsProductDetail'
import { TechQuestionsProductInfo } from '@/screens/community/questions/help/TechQuestionsProductInfo'
import { TechQuestionsQuickHelp } from '@/screens/community/questions/help/TechQuestionsQuickHelp'
import { TechQuestionsCarousel } from '@/screens/community/questions/TechQuestionsCarousel'
import { TechQuestionsDiscussionsReviews } from '@/screens/community/questions/TechQuestionsReviewsDiscussions'
import { TechQuestionsSearchProducts } from '@/screens/community/questions/TechQuestionsSearchProducts'
import { THREAD } from './discussions.stories'
import { CatalogueCenterView, CatalogueView, stretched, Wide } from './frames'
import { FakeProduct, fakeFullProduct, fakeTechQuestionsProductList, techQuestionsProduct } from './records'
import type { StoryGroup } from './registry'

const reportPress = () => Popup.show('Button pressed')
const reportClick = () => Popup.show('Clicked.')

const fakeDiscussions = [{ ...THREAD, rowsCount: 0 }]

const reviewsTechQuestions = ['Honza', 'Lenka', 'Tomáš', 'Eva', 'Radek'].map(
  (alias, index): TechQuestionReviewHit => ({
    id: `nalezenarecenzeabcdefghij0${index}`,
    created: Date.UTC(2020, 10, 2, 9),
    author: { alias },
    content: 'Používám ho každý den. Zatím bez jediné výhrady.',
    pros: ['výdrž', 'displej', 'klávesnice', 'hmotnost'],
    cons: ['málo portů', 'cena'],
    rating: { percent: 100 },
  }),
)

const FoundProducts = () => {
  const [searchText, setSearchText] = useState('')
  return (
    <TechQuestionsSearchProducts
      data={fakeTechQuestionsProductList}
      searchText={searchText}
      setSearchText={setSearchText}
      onPress={reportPress}
    />
  )
}

const FoundReviews = () => {
  const [searchText, setSearchText] = useState('')
  const answer = <Hit,>(items: Hit[]) => ({
    found: { phrase: searchText, answer: { items } },
    hasFailed: false,
    retry: noop,
  })
  return (
    <TechQuestionsDiscussionsReviews
      discussions={answer([])}
      reviews={answer(reviewsTechQuestions)}
      searchText={searchText}
      onSearchChange={setSearchText}
      productName={FakeProduct.name}
      showComments={reportPress}
    />
  )
}

export const questionStories: StoryGroup[] = [
  {
    title: 'TechQuestionsCarousel',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          {['Naposledy navštívené produkty', 'Naposledy zakoupené produkty'].map((title) => (
            <TechQuestionsCarousel key={title} title={title} products={[techQuestionsProduct]} onPress={reportClick} />
          ))}
        </Wide>
      ),
    },
  },
  {
    title: 'TechQuestionsProductInfo',
    frame: CatalogueView,
    stories: {
      default: () => (
        <TechQuestionsProductInfo
          product={techQuestionsProduct}
          onRatingStarsPress={reportPress}
          onCommentCountPress={reportPress}
          onAvailabilityPress={() => Popup.show('Product availability pressed')}
        />
      ),
    },
  },
  {
    title: 'TechQuestionsQuickHelp',
    frame: CatalogueView,
    stories: {
      default: () => (
        <TechQuestionsQuickHelp
          onTechParamsPress={reportPress}
          onReviewsPress={reportPress}
          onDiscussionsPress={reportPress}
        />
      ),
    },
  },
  {
    title: 'TechQuestionsReviewsDiscussions',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ReviewsDiscussionsSection
          product={techQuestionsProduct}
          reviewRestriction="ALLOW"
          discussionRestriction="ALLOW"
          discussions={fakeDiscussions}
          showAllTopics={reportPress}
          showComments={reportPress}
          onSearchInputPress={() => Popup.show('Search input pressed')}
          setReviewsCoords={noop}
          setDiscussionCoords={noop}
        />
      ),
    },
  },
  {
    title: 'TechQuestionsSearchProducts',
    frame: CatalogueView,
    style: stretched,
    stories: { default: FoundProducts },
  },
  {
    title: 'TechQuestionsSearchDiscussionsReviews',
    frame: CatalogueView,
    stories: { withDiscussions: FoundReviews },
  },
  {
    title: 'TechQuestionsProductDetail',
    frame: CatalogueView,
    stories: {
      default: () => (
        <TechQuestionsProductDetail
          product={techQuestionsProduct}
          productsData={fakeFullProduct}
          discussions={fakeDiscussions}
          onReviewsPress={reportPress}
          onDiscussionsPress={reportPress}
          onSearchInputPress={() => Popup.show('Search input pressedf')}
          showAllTopics={reportPress}
          showComments={reportPress}
        />
      ),
    },
  },
]
