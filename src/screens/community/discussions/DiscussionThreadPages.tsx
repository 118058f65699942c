import { useState } from 'react'
import type { DiscussionPostRecord } from '@/api/records/discussion'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { isSending, useIsSending } from '@/api/writeMemory'
import { Button, getVariant } from '@/components/buttons/Button'
import { styles } from '@/components/forms/forms'
import { Modal } from '@/components/notices/Modal'
import { PageContainer } from '@/components/page/PageContainer'
import { useLeaving } from '@/components/page/useLeaving'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import type { DiscussionSubject, ScreenProps } from '@/navigation/routes'
import { DiscussionThread } from './DiscussionThread'
import { getCommentsRow, getDeletionSubject, useDisableComment, useDiscussionThreadData } from './thread'

/** Asks before a post is deleted, and leaves the thread if that was its opening post. */
const useDeletion = (subjectId: string, threadId: string) => {
  const [chosenId, setChosenId] = useState<string>()
  const subject = chosenId ? getDeletionSubject(chosenId) : ''
  const disableComment = useDisableComment(subjectId, threadId)
  const leave = useLeaving()

  const confirm = async () => {
    if (isSending(subject)) return
    const finish = () => {
      // By now the dialog may ask about another post.
      setChosenId((askedId) => (askedId === chosenId ? undefined : askedId))
      if (chosenId === threadId) leave()
    }
    handleResponse(await disableComment(chosenId), finish, Popup.show)
  }

  return {
    ask: ({ id }: DiscussionPostRecord) => setChosenId(id),
    dialog: { isVisible: !!chosenId, close: () => setChosenId(undefined), confirm, isRunning: useIsSending(subject) },
  }
}

const DeletionDialog = ({ isVisible, close, confirm, isRunning }: ReturnType<typeof useDeletion>['dialog']) => (
  <Modal isVisible={isVisible} close={close} title="Jste si jistý?">
    <Typography>Kliknutím na tlačítko smazat dojde k trvalému odstranění komentáře.</Typography>
    <Button status="OUTLINED" onPress={close} style={styles.button}>
      Zpět
    </Button>
    <Button variant={getVariant(isRunning, false)} onPress={confirm} style={styles.button}>
      Smazat
    </Button>
  </Modal>
)

type ThreadPageProps = {
  threadId: string
  product: DiscussionSubject & { discussionRestriction?: ReviewDiscussionRestriction }
  isInPlimMag?: boolean
}

const ThreadPage = ({ threadId, product, isInPlimMag = false }: ThreadPageProps) => {
  const openAbove = useOpenAbove()
  const thread = useDiscussionThreadData(threadId)
  const deletion = useDeletion(product.id, threadId)

  const answerComment = ({ id, content, createdDate, alias, title, avatar }: DiscussionPostRecord) =>
    openAbove(isInPlimMag ? 'RootMagAddCommentDiscussion' : 'RootAddCommentDiscussion', {
      product,
      threadInfo: { threadId, parentId: id, content, createdDate, alias, title, avatar },
    })
  const editComment = ({ id, content, createdDate, alias, title, answerRequested, avatar }: DiscussionPostRecord) =>
    openAbove(isInPlimMag ? 'RootMagEditCommentDiscussion' : 'RootEditCommentDiscussion', {
      product,
      threadInfo: { threadId, id, content, createdDate, alias, title, answerRequested, avatar },
    })

  return (
    <>
      <PageContainer swr={thread} fullscreen scrollable={false} animate={false}>
        {thread.data && (
          <DiscussionThread
            data={thread.data}
            navigationData={{ product, rowsCount: getCommentsRow(thread.data) }}
            isInPlimMag={isInPlimMag}
            discussionRestriction={product.discussionRestriction}
            answerComment={answerComment}
            editComment={editComment}
            disableComment={deletion.ask}
            reportComment={({ id }) => openAbove('RootDiscussionsReport', { documentId: id, stockItemId: product.id })}
          />
        )}
      </PageContainer>
      <DeletionDialog {...deletion.dialog} />
    </>
  )
}

export const DiscussionThreadPage = ({ route }: ScreenProps<'RootDiscussionsThread'>) => (
  <ThreadPage {...route.params} />
)

export const DiscussionMagThreadPage = ({ route }: ScreenProps<'RootMagDiscussionsThread'>) => (
  <ThreadPage {...route.params} isInPlimMag />
)
