import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import { Pressable } from '@/components/buttons/Pressable'
import { IconComment } from '@/components/icons/icons'
import { BlueBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { getCountWord } from '@/core/texts'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { AuthorLine, AuthorPicture } from './author'

type AnswerDeclensionProps = { commentLength: number; isInPlimMag?: boolean }

/** The text that leads to the replies. */
export const AnswerDeclension = ({ commentLength, isInPlimMag = false }: AnswerDeclensionProps) => (
  <Typography color={useColors()[isInPlimMag ? 'text-plimMag' : 'text-secondary']}>
    {` Zobrazit ${commentLength} ${getCountWord(commentLength, 'odpověď', 'odpovědi', 'odpovědí')}`}
  </Typography>
)

type CommentsLineProps = {
  rowsCount: number
  isInPlimMag?: boolean
  onPress: () => void
  /** Replaces the usual text with the number of replies. */
  children?: ReactNode
}

export const CommentsLine = ({ rowsCount, isInPlimMag, onPress, children }: CommentsLineProps) => {
  const themeColors = useColors()
  const activeColor = themeColors[isInPlimMag ? 'text-plimMag' : 'icon-comment-secondary']

  return (
    <Pressable role="button" onPress={onPress} style={styles.comments}>
      <IconComment size={18} color={rowsCount > 0 ? activeColor : themeColors['icon-comment-primary']} />
      {rowsCount > 0 ? (
        (children ?? <AnswerDeclension commentLength={rowsCount} isInPlimMag={isInPlimMag} />)
      ) : (
        <Typography color={themeColors['text-discussion-noComments']}> Žádné komentáře</Typography>
      )}
    </Pressable>
  )
}

export type ShowComments = (threadId: string) => void

type ThreadProps = {
  data: DiscussionThreadRecord
  /** The name under which the signed-in customer writes. */
  userAlias?: string | null
  isInPlimMag?: boolean
  showComments: ShowComments
}

/** What opens a thread: its author and the first post. */
export const DiscussionList = ({ data, userAlias, isInPlimMag = false, showComments }: ThreadProps) => {
  const { id, title, content, alias, avatar, answerRequested, product } = data
  const themeColors = useColors()

  return (
    <Pressable role="button" onPress={() => showComments(id)} style={styles.thread}>
      <View style={styles.header}>
        <AuthorPicture alias={alias} avatar={avatar} />
        <View style={styles.heading}>
          <Typography medium color={themeColors[isInPlimMag ? 'text-plimMag' : 'text-secondary']}>
            {title}
          </Typography>
          <AuthorLine {...data} />
        </View>
      </View>
      {!isInPlimMag && product && (
        <Typography color={themeColors['text-discussion-product']}>K produktu: {product.name}</Typography>
      )}
      <Typography>{content}</Typography>
      {answerRequested && !!userAlias && alias === userAlias && <BlueBox text="Požadovaná odpověď od Ryxshop" />}
    </Pressable>
  )
}

/** One thread of a list. */
export const ProductDiscussionMapper = (props: ThreadProps) => {
  const { data, isInPlimMag, showComments } = props

  return (
    <View>
      <DiscussionList {...props} />
      <CommentsLine rowsCount={data.rowsCount} isInPlimMag={isInPlimMag} onPress={() => showComments(data.id)} />
    </View>
  )
}

const styles = StyleSheet.create({
  thread: { paddingTop: gap.gap16, gap: gap.gap8 },
  header: { flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1, marginLeft: gap.gap12 },
  comments: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
})
