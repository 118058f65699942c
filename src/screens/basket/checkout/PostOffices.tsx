import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { PostOffice } from '@/api/records/delivery'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { ListItem } from '@/components/lists/ListItem'
import { PartFailure } from '@/components/notices/PartFailure'
import { Typography } from '@/components/texts/Typography'
import {
  usePostOfficesData,
  usePostOfficesRefresh,
  useSelectedDelivery,
  useSelectPostOffice,
} from '@/state/delivery/deliveryHooks'
import { trackNewest } from '@/state/store/trackNewest'
import { colors, gap } from '@/theme/tokens'

const SHORTEST_QUERY = 2

type OfficeRowProps = { office: PostOffice; isSelected: boolean; onPress?: () => void }

const OfficeRow = ({ office, isSelected, onPress }: OfficeRowProps) => (
  <ListItem
    bordered
    withLeftMargin={false}
    withHorizontalPadding
    withMarginBottom
    icon={{ type: 'radio', checked: isSelected, label: office.name }}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <Typography>{office.name}</Typography>
      <Typography caption>{office.street}</Typography>
    </View>
  </ListItem>
)

const FoundOffices = ({ selectedId, deactivate }: { selectedId?: string; deactivate: () => void }) => {
  const offices = usePostOfficesData()
  const select = useSelectPostOffice()
  const choose = (id: string) => {
    select(id)
    deactivate()
  }

  return offices?.length ? (
    <View role="radiogroup">
      {offices.map((office) => (
        <OfficeRow
          key={office.id}
          office={office}
          isSelected={office.id === selectedId}
          onPress={() => choose(office.id)}
        />
      ))}
    </View>
  ) : (
    <Typography center>Vašemu hledání neodpovídají žádné výsledky</Typography>
  )
}

type Search = { state: 'NONE' | 'FIRST' | 'FOUND' } | { state: 'FAILED'; error: string | null; text: string }

/** The offices of the last answer stay on the screen until the next search is answered. */
const useOfficeSearch = () => {
  const [search, setSearch] = useState<Search>({ state: 'NONE' })
  const [startSearch] = useState(trackNewest)
  const refresh = usePostOfficesRefresh()

  const find = async (text: string) => {
    if (text.length < SHORTEST_QUERY) return
    const isNewest = startSearch()
    setSearch((earlier) => (earlier.state === 'FOUND' ? earlier : { state: 'FIRST' }))
    const result = await refresh(text)
    if (isNewest()) {
      setSearch(result.ok ? { state: 'FOUND' } : { state: 'FAILED', error: result.error, text })
    }
  }

  return { search, find }
}

export const PostOffices = ({ deactivate }: { deactivate: () => void }) => {
  const { search, find } = useOfficeSearch()
  const delivery = useSelectedDelivery()
  const selected = delivery?.kind === 'postOffice' ? delivery.data : undefined

  return (
    <>
      <DebouncedSearchInput withMargin={false} placeholder="Zadejte PSČ či město pro doručení" onSearchChange={find} />
      <View style={styles.results}>
        {search.state === 'FOUND' && <FoundOffices selectedId={selected?.id} deactivate={deactivate} />}
        {search.state === 'FIRST' && <ActivityIndicator color={colors.red} />}
        {search.state === 'FAILED' && <PartFailure text={search.error ?? ''} onRetry={() => find(search.text)} />}
        {search.state === 'NONE' && selected && <OfficeRow office={selected} isSelected />}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  results: { marginTop: gap.gap16 },
  texts: { flex: 1, paddingVertical: gap.gap8 },
})
