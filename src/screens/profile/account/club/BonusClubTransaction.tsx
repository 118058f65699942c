import { FlatList, StyleSheet, View } from 'react-native'
import { mergeInfiniteData, type PagedResponse } from '@/api/paging'
import type { BonusClubTransactionItem } from '@/api/records/bonusClub'
import { HR } from '@/components/layout/HR'
import { PagerFooter } from '@/components/lists/Pager'
import { BlueBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { capitalize } from '@/core/texts'
import { gap, sizes } from '@/theme/tokens'

const Movement = ({ executed, amount, note }: BonusClubTransactionItem) => (
  <View style={styles.movement}>
    <View style={styles.line}>
      <Typography>{TimeUtils.getLocalDate(executed)}</Typography>
      {isDefined(amount) && (
        <Typography red={amount < 0} success={amount >= 0}>
          {amount < 0 ? amount : `+${amount}`} b
        </Typography>
      )}
    </View>
    <Typography caption numberOfLines={2}>
      {capitalize(note ?? '')}
    </Typography>
  </View>
)

type BonusClubTransactionProps = {
  pages?: PagedResponse<BonusClubTransactionItem>[]
  setPage: (page: number) => void
}

export const BonusClubTransaction = ({ pages, setPage }: BonusClubTransactionProps) => {
  const movements = mergeInfiniteData(pages)

  return (
    <FlatList
      data={movements?.items}
      // The shop gives the movements no id, and the list is only ever replaced as a whole.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <Movement {...item} />}
      ItemSeparatorComponent={Rule}
      ListHeaderComponent={ListHeader}
      ListEmptyComponent={<BlueBox text="Zatím nemáte na účtě žádné body" />}
      ListFooterComponent={<PagerFooter pager={movements?.pager} onPageChange={setPage} style={styles.footer} />}
      contentContainerStyle={styles.list}
    />
  )
}

const Rule = () => <HR maxStretch isInRyxClub />

const ListHeader = () => (
  <View style={styles.header}>
    <Typography bold role="heading">
      Přehled bodových transakcí
    </Typography>
    <View style={styles.line}>
      <Typography bold>Datum</Typography>
      <Typography bold>Pohyb bodů</Typography>
    </View>
  </View>
)

const styles = StyleSheet.create({
  list: { padding: sizes.screenHorizontalPadding },
  header: { gap: gap.gap16, marginBottom: gap.gap8 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  movement: { minHeight: 63, justifyContent: 'center' },
  footer: { marginTop: gap.gap16 },
})
