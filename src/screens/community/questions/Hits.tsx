import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import { NestedAccordion } from '@/components/lists/Accordion'
import { BlueBox } from '@/components/notices/boxes'
import { PartFailure } from '@/components/notices/PartFailure'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import type { LastAnswer } from './techQuestions'

const SHOWN_COUNT = 2

type HitsProps<Hit> = {
  search: LastAnswer<{ items?: Hit[] }>
  /** The searched place, in the form that follows "v" ("in"). */
  place: string
  renderHit: (hit: Hit) => ReactNode
}

/** The texts in which a phrase was found: the first ones at once, the others on demand. */
export const Hits = <Hit extends { id: string }>({
  search: { found, hasFailed, retry },
  place,
  renderHit,
}: HitsProps<Hit>) => {
  const hits = getRecords(found?.answer.items).map((hit) => (
    <RecordBoundary key={hit.id}>{renderHit(hit)}</RecordBoundary>
  ))

  return (
    <View style={styles.hits}>
      {hasFailed && <PartFailure text={`Nepodařilo se hledat v ${place}.`} onRetry={retry} />}
      {found && (
        <>
          <Typography role="heading">
            <Typography bold>{`(${hits.length}×) ${found.phrase} `}</Typography>v {place} k produktu:
          </Typography>
          {hits.length > 0 ? (
            hits.slice(0, SHOWN_COUNT)
          ) : (
            <BlueBox text="Je nám líto, ale vašemu požadavku neodpovídá žádný záznam." />
          )}
          {hits.length > SHOWN_COUNT && <NestedAccordion key={found.phrase}>{hits.slice(SHOWN_COUNT)}</NestedAccordion>}
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ hits: { paddingVertical: gap.gap16 } })
