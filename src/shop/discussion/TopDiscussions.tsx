import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { DiscussionThreadRecord } from '@/api/records/discussion'
import type { ReviewDiscussionRestriction } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { useUserData } from '@/data/userData'
import { gap } from '@/theme/tokens'
import { NewDiscussion, useNewDiscussion } from './NewDiscussion'
import { ProductDiscussionMapper, type ShowComments } from './ProductDiscussionMapper'

const SHOWN_COUNT = 5

type TopDiscussionsProps = {
  discussions: DiscussionThreadRecord[]
  /** The id of the product or of the magazine's article. */
  productId: string
  countOfDiscussionRows?: number
  /** An article has none. */
  discussionRestriction?: ReviewDiscussionRestriction
  isInPlimMag?: boolean
  showAllTopics: () => void
  showComments: ShowComments
}

/** The first threads of a product or an article. */
export const TopDiscussions = ({
  discussions,
  productId,
  countOfDiscussionRows,
  discussionRestriction,
  isInPlimMag = false,
  showAllTopics,
  showComments,
}: TopDiscussionsProps) => {
  const userAlias = useUserData().data?.alias
  const { open, dialog } = useNewDiscussion(productId)

  return (
    <View style={styles.block}>
      <Typography semibold role="heading">
        {isInPlimMag ? 'Názory ostatních Plimů' : 'Diskuze k produktu'} ({countOfDiscussionRows})
      </Typography>
      {getRecords(discussions)
        .slice(0, SHOWN_COUNT)
        .map((thread) => (
          <ProductDiscussionMapper
            key={thread.id}
            data={thread}
            userAlias={userAlias}
            isInPlimMag={isInPlimMag}
            showComments={showComments}
          />
        ))}
      {(isInPlimMag || discussionRestriction === 'ALLOW') && (
        <Button status={isInPlimMag ? 'PLIMMAG_OUTLINED' : 'OUTLINED'} onPress={open} style={styles.button}>
          {isInPlimMag ? 'Máš něco na srdci? Napiš to!' : 'Zeptat se v diskuzi'}
        </Button>
      )}
      {(countOfDiscussionRows ?? 0) > 4 && (
        <Button status={isInPlimMag ? 'PLIMMAG' : 'SECONDARY'} onPress={showAllTopics} style={styles.button}>
          Všechna témata ({countOfDiscussionRows})
        </Button>
      )}
      <NewDiscussion {...dialog} isInPlimMag={isInPlimMag} />
    </View>
  )
}

const styles = StyleSheet.create({ block: { paddingVertical: gap.gap16 }, button: { marginTop: gap.gap12 } })
