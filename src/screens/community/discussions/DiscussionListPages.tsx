import { useNavigation } from '@react-navigation/native'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import { Button } from '@/components/buttons/Button'
import { RecordList } from '@/components/lists/RecordList'
import { type RecordListRead, useRecordList } from '@/components/lists/useRecordList'
import { useModal } from '@/components/notices/Modal'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { NewDiscussion } from '@/shop/discussion/NewDiscussion'
import { ProductDiscussionMapper, type ShowComments } from '@/shop/discussion/ProductDiscussionMapper'
import { useSigningIn } from '@/shop/signIn/formPage'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { NothingWritten } from '../NothingWritten'
import { EmptyComments } from '../pictures'
import { DiscussionProductContainer } from './DiscussionProductContainer'

const useDiscussionList = (subjectId: string) =>
  useRecordList(CACHED_API.PRODUCT_DETAIL_DISCUSSION, { pageSize: 30 }, subjectId)

const NoDiscussion = ({ onWrite }: { onWrite?: () => void }) => (
  <NothingWritten
    icon={EmptyComments}
    text="Zatím nikdo nepřispěl do diskuze."
    buttonText="Buďte první!"
    onWrite={onWrite}
  />
)

type ProductDiscussionProps = {
  list: RecordListRead<DiscussionThreadRecord>
  header?: ReactElement
  end?: ReactNode
  writeFirst?: () => void
  showComments: ShowComments
  isInPlimMag?: boolean
}

/** All threads of a product or an article, page by page. */
const ProductDiscussion = ({
  list,
  header,
  end,
  writeFirst,
  showComments,
  isInPlimMag = false,
}: ProductDiscussionProps) => {
  const userAlias = useUserData().data?.alias

  return (
    <RecordList
      handle={list.handle}
      reading={list.reading}
      isForAll
      items={list.items}
      renderItem={({ item }) => (
        <ProductDiscussionMapper
          data={item}
          userAlias={userAlias}
          isInPlimMag={isInPlimMag}
          showComments={showComments}
        />
      )}
      ListHeaderComponent={header}
      empty={
        <>
          <View style={styles.inset}>{header}</View>
          <NoDiscussion onWrite={writeFirst} />
        </>
      }
      paging={{ pager: list.pager, onPageChange: list.showPage, isInPlimMag }}
      end={end}
      testID="testIDDiscussionList"
    />
  )
}

export const DiscussionListPage = ({ navigation, route }: ScreenProps<'RootDiscussions'>) => {
  const product = route.params
  const list = useDiscussionList(product.id)
  const isLoggedIn = useIsLoggedIn()
  const themeColors = useColors()
  const isOpen = product.discussionRestriction === 'ALLOW'

  const write = () => navigation.navigate('RootNewProductDiscussion', { product })
  const signInAndWrite = useSigningIn({ finalAddress: 'RootNewProductDiscussion', params: { product } })

  if (product.discussionRestriction === 'DENY') {
    return <NoDiscussion />
  }
  return (
    <ViewWithBackground>
      <ProductDiscussion
        list={list}
        header={<DiscussionProductContainer product={product} />}
        writeFirst={isOpen ? (isLoggedIn ? write : signInAndWrite) : undefined}
        showComments={(threadId) => navigation.navigate('RootDiscussionsThread', { product, threadId })}
      />
      {isOpen && list.items.length > 0 && (
        <View style={[styles.bar, { borderColor: themeColors['background-secondary'] }]}>
          <Button status="OUTLINED" onPress={write} testID="testIDcreateDiscussionInProductDiscussion">
            Zeptat se v diskuzi
          </Button>
        </View>
      )}
    </ViewWithBackground>
  )
}

export const DiscussionMagListPage = ({ route }: ScreenProps<'RootMagDiscussions'>) => {
  const product = route.params
  const navigation = useNavigation()
  const list = useDiscussionList(product.id)
  const { open, ...modal } = useModal()

  return (
    <ViewWithBackground>
      <ProductDiscussion
        isInPlimMag
        list={list}
        writeFirst={open}
        showComments={(threadId) => navigation.navigate('RootMagDiscussionsThread', { product, threadId })}
        end={
          useIsLoggedIn() && (
            <View style={styles.end}>
              <Typography semibold role="heading">
                Máš něco na srdci? Napiš to!
              </Typography>
              <Button status="PLIMMAG_OUTLINED" onPress={open}>
                Zeptat se v diskuzi
              </Button>
            </View>
          )
        }
      />
      <NewDiscussion {...modal} subjectId={product.id} isInPlimMag />
    </ViewWithBackground>
  )
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: sizes.screenHorizontalPadding },
  bar: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12, borderTopWidth: 1 },
  end: { gap: gap.gap12, marginTop: gap.gap16 },
})
