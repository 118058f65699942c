import { CACHED_API } from '@/api/CACHED_API'
import type { DiscussionContributionRecord } from '@/api/records/discussion'
import { Pressable } from '@/components/buttons/Pressable'
import { useRecordList } from '@/components/lists/useRecordList'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { TimeUtils } from '@/core/TimeUtils'
import { useOpenArticle } from '@/shop/magazine/useOpenArticle'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { toWrittenRecords, WrittenList, WrittenTile } from '../written'

type DiscussionContributionsTileProps = {
  item: DiscussionContributionRecord
  onPress: () => void
  /** Opens the product or the article. */
  showSubject: () => void
}

const DiscussionContributionsTile = ({
  item: { title, lastReaction, product, article },
  onPress,
  showSubject,
}: DiscussionContributionsTileProps) => {
  const themeColors = useColors()
  const lastDate = TimeUtils.getLocalDate(lastReaction)

  return (
    <WrittenTile
      pictureUrl={product ? product.thumbUrl : article?.pictureUrl}
      linkText="Přejít do diskuze"
      onPress={onPress}
    >
      <Typography caption color={themeColors['text-secondary']}>
        {title}
      </Typography>
      <Pressable role="link" hitSlop={gap.gap8} onPress={showSubject}>
        <Typography caption color={themeColors['text-tertiary']}>
          {product ? product.name : article?.title}
        </Typography>
      </Pressable>
      <Typography caption>{lastDate ? `Poslední reakce: ${lastDate}` : 'Bez reakce'}</Typography>
    </WrittenTile>
  )
}

const useDiscussionContributionsData = () => useRecordList(CACHED_API.DISCUSSION_CONTRIBUTIONS, { pageSize: 30 }, 'ASC')

/** The threads that the customer took part in. */
export const DiscussionContributionsPage = () => {
  const list = useDiscussionContributionsData()
  const openAbove = useOpenAbove()
  const openProduct = useOpenProduct()
  const openArticle = useOpenArticle()

  const showThread = ({ id: threadId, product, article }: DiscussionContributionRecord) => {
    if (product) {
      const { id, thumbUrl, name, normalPrice: price } = product
      openAbove('RootDiscussionsThread', { product: { id, thumbUrl, name, price }, threadId })
    } else if (article) {
      const { id, title: name, pictureUrl: thumbUrl } = article
      openAbove('RootMagDiscussionsThread', { product: { id, name, thumbUrl }, threadId })
    }
  }
  const showSubject = ({ product, article }: DiscussionContributionRecord) => {
    if (product) {
      openProduct(product)
    } else if (article) {
      openArticle({ id: article.id })
    }
  }

  return (
    <WrittenList
      {...toWrittenRecords(list)}
      emptyTitle="Nemáte žádné komentáře"
      renderTile={(item) => (
        <DiscussionContributionsTile
          item={item}
          onPress={() => showThread(item)}
          showSubject={() => showSubject(item)}
        />
      )}
      testID="testIDDiscussionContributions"
    />
  )
}
