import type { ComponentProps } from 'react'
import type { DiscussionPostRecord, DiscussionThreadRecord } from '@/api/records/discussion'
import { useModal } from '@/components/notices/Modal'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { AddComment, EditComment } from '@/screens/community/discussions/CommentForm'
import { DiscussionReportForm } from '@/screens/community/discussions/DiscussionReportForm'
import { DiscussionThread } from '@/screens/community/discussions/DiscussionThread'
import { ProductDiscussion } from '@/screens/community/discussions/ProductDiscussion'
import { NewDiscussion } from '@/shop/discussion/NewDiscussion'
import { DiscussionList } from '@/shop/discussion/ProductDiscussionMapper'
import { TopDiscussions } from '@/shop/discussion/TopDiscussions'
import { CatalogueCenterView, CatalogueScrollView, CatalogueView, Wide } from './frames'
import { ARTICLE_MOCK, FakeProduct, fakeDiscussionThread } from './records'
import type { StoryGroup } from './registry'

type Look = { isInPlimMag?: boolean }

const reportPress = () => Popup.show('Button pressed')
const sent = async () => reportPress()

const { id, name, thumbUrl, normalPrice: price } = FakeProduct
/** What is typed into a story must not turn up in a real form. */
const STORY = 'story'
const PRODUCT = { id, name, thumbUrl, price }
/** In the magazine an article stands in the product's place. */
const ARTICLE = { id: ARTICLE_MOCK.id, name: ARTICLE_MOCK.title, thumbUrl: ARTICLE_MOCK.plimPictureUrl }
const getProduct = ({ isInPlimMag }: Look) => (isInPlimMag ? ARTICLE : PRODUCT)

export const THREAD: DiscussionThreadRecord = {
  id: 'vlaknoogamepaduabcdefghi01',
  createdDate: new Date(Date.UTC(2022, 4, 25, 8, 15)).toISOString(),
  alias: 'Lenka',
  avatar: fakeDiscussionThread.avatar ?? undefined,
  authorEmployee: false,
  authorPlim: true,
  title: 'Zkušební téma 1',
  content: 'Vydrží baterie celý víkend?',
  answerRequested: false,
  rowsCount: 3,
  product: FakeProduct,
}
const THREADS = [
  THREAD,
  { ...THREAD, id: 'vlaknoogamepaduabcdefghi02', title: 'Zkušební téma 2', answerRequested: true, rowsCount: 0 },
]

const createPost = (number: number, ...children: DiscussionPostRecord[]): DiscussionPostRecord => ({
  alias: 'Tomáš',
  answerRequested: true,
  authorEmployee: false,
  authorPlim: false,
  avatar: null,
  children,
  content: 'Jde připojit i k tabletu?',
  createdDate: Date.UTC(2021, 2, 28, 14, 5),
  editable: false,
  id: `otazkaotabletuabcdefghijk0${number}`,
  threadId: 'otazkaotabletuabcdefghijk01',
  title: 'Tablet',
  disabled: false,
  disabledParent: false,
})

const NewTopic = ({ isInPlimMag }: Look) => {
  const dialog = useModal(true)
  return (
    <NewDiscussion
      subjectId={STORY}
      isVisible={dialog.isVisible}
      close={dialog.close}
      onSubmit={sent}
      onBlueBoxPress={noop}
      isInPlimMag={isInPlimMag}
    />
  )
}

const Thread = (look: Look) => {
  const reportClick = () => Popup.show('Button clicked')
  return (
    <DiscussionThread
      data={createPost(1, createPost(2, createPost(3)))}
      navigationData={{ product: getProduct(look), rowsCount: 3 }}
      reportComment={() => Popup.show('Flag clicked')}
      answerComment={reportClick}
      editComment={reportClick}
      disableComment={reportClick}
      isInPlimMag={false}
      {...look}
    />
  )
}

/** The story itself, and the same as the magazine shows it. */
const withMagazine = (
  title: StoryGroup['title'],
  frame: StoryGroup['frame'],
  Story: (look: Look) => ReturnType<StoryGroup['stories'][string]>,
): StoryGroup => ({
  title,
  frame,
  stories: { default: () => <Story />, isInPlimMag: () => <Story isInPlimMag /> },
})

const LIST: Omit<ComponentProps<typeof TopDiscussions>, 'isInPlimMag'> = {
  discussions: THREADS,
  productId: id,
  showAllTopics: reportPress,
  showComments: reportPress,
}

export const discussionStories: StoryGroup[] = [
  withMagazine('DiscussionList', CatalogueCenterView, (look) => (
    <Wide>
      <DiscussionList
        {...look}
        data={{ ...THREAD, createdDate: String(Date.UTC(2017, 9, 18, 12, 40)) }}
        userAlias={null}
        showComments={reportPress}
      />
    </Wide>
  )),
  withMagazine('NewDiscussion', CatalogueScrollView, NewTopic),
  withMagazine('TopDiscussions', CatalogueScrollView, (look) => <TopDiscussions {...LIST} {...look} />),
  withMagazine('AddComment', CatalogueView, (look) => (
    <AddComment
      {...look}
      subject={STORY}
      data={fakeDiscussionThread}
      product={getProduct(look)}
      onSubmit={sent}
      onBlueBoxPress={noop}
    />
  )),
  withMagazine('DiscussionThread', CatalogueView, Thread),
  withMagazine('EditComment', CatalogueView, (look) => (
    <EditComment {...look} subject={STORY} data={fakeDiscussionThread} product={getProduct(look)} onSubmit={sent} />
  )),
  {
    title: 'ProductDiscussion',
    frame: CatalogueView,
    stories: {
      default: () => (
        <ProductDiscussion
          items={THREADS}
          product={PRODUCT}
          userAlias={null}
          discussionRestriction="ALLOW"
          newQuestion={reportPress}
          showComments={reportPress}
          onPageChange={() => Popup.show('Page changed')}
          onContentSizeChange={() => Popup.show('Content size changed')}
        />
      ),
    },
  },
  withMagazine('DiscussionReportForm', CatalogueView, (look) => (
    <DiscussionReportForm {...look} subject={STORY} onSubmit={sent} onBlueBoxPress={noop} />
  )),
]
