import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { Button } from '@/components/buttons/Button'
import { useRecordList } from '@/components/lists/useRecordList'
import { SafeArea } from '@/components/page/SafeArea'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { useNewTopicsCount } from '@/shop/discussion/discussions'
import { NewDiscussion, useNewDiscussion } from '@/shop/discussion/NewDiscussion'
import { useSigningIn } from '@/shop/discussion/useSigningIn'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ProductDiscussion } from './ProductDiscussion'

const useDiscussionList = (subjectId: string) => {
  const list = useRecordList(CACHED_API.PRODUCT_DETAIL_DISCUSSION, { pageSize: 30 }, subjectId)
  const { handle, reading, items, pager, showPage } = list
  const newTopicsCount = useNewTopicsCount(subjectId)
  const showNewest = useEffectEvent(() => {
    if (pager && pager.page > 1) showPage(1)
  })

  useEffect(() => {
    if (newTopicsCount > 0) showNewest()
  }, [newTopicsCount])

  return { handle, reading, items, pager, onPageChange: showPage, userAlias: useUserData().data?.alias }
}

export const DiscussionListPage = ({ route }: ScreenProps<'RootDiscussions'>) => {
  const product = route.params
  const { discussionRestriction } = product
  const list = useDiscussionList(product.id)
  const isLoggedIn = useIsLoggedIn()
  const themeColors = useColors()
  const openAbove = useOpenAbove()

  const write = () => openAbove('RootNewProductDiscussion', { product })
  const signInAndWrite = useSigningIn({ finalAddress: 'RootNewProductDiscussion', params: { product } })

  return (
    <SafeArea style={styles.page}>
      <ViewWithBackground>
        <ProductDiscussion
          {...list}
          product={product}
          discussionRestriction={discussionRestriction}
          newQuestion={isLoggedIn ? write : signInAndWrite}
          showComments={(threadId) => openAbove('RootDiscussionsThread', { product, threadId })}
        />
        {discussionRestriction === 'ALLOW' && list.items.length > 0 && (
          <View style={[styles.bar, { borderColor: themeColors['background-secondary'] }]}>
            <Button status="OUTLINED" onPress={write} testID="testIDcreateDiscussionInProductDiscussion">
              Zeptat se v diskuzi
            </Button>
          </View>
        )}
      </ViewWithBackground>
    </SafeArea>
  )
}

export const DiscussionMagListPage = ({ route }: ScreenProps<'RootMagDiscussions'>) => {
  const product = route.params
  const { open, dialog } = useNewDiscussion(product.id)
  const openAbove = useOpenAbove()

  return (
    <ViewWithBackground>
      <ProductDiscussion
        {...useDiscussionList(product.id)}
        isInPlimMag
        product={product}
        newQuestion={open}
        showComments={(threadId) => openAbove('RootMagDiscussionsThread', { product, threadId })}
      />
      <NewDiscussion {...dialog} isInPlimMag />
    </ViewWithBackground>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12, borderTopWidth: 1 },
})
