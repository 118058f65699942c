import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { PostOffice } from '@/api/records/delivery'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { ListItem } from '@/components/lists/ListItem'
import { Typography } from '@/components/texts/Typography'
import {
  usePostOfficesData,
  usePostOfficesIsValidating,
  usePostOfficesRefresh,
  useSelectedDelivery,
  useSelectPostOffice,
} from '@/state/delivery/deliveryHooks'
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

export const PostOffices = ({ deactivate }: { deactivate: () => void }) => {
  const [query, setQuery] = useState('')
  const search = usePostOfficesRefresh()
  const isSearching = usePostOfficesIsValidating()
  const delivery = useSelectedDelivery()
  const selected = delivery?.kind === 'postOffice' ? delivery.data : undefined

  const find = async (text: string) => {
    if (text.length >= SHORTEST_QUERY && (await search(text))) {
      setQuery(text)
    }
  }

  return (
    <>
      <DebouncedSearchInput
        withMargin={false}
        defaultValue={query}
        placeholder="Zadejte PSČ či město pro doručení"
        onSearchChange={find}
      />
      <View style={styles.results}>
        {query !== '' && <FoundOffices selectedId={selected?.id} deactivate={deactivate} />}
        {query === '' && isSearching && <ActivityIndicator color={colors.red} />}
        {query === '' && selected && <OfficeRow office={selected} isSelected />}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  results: { marginTop: gap.gap16 },
  texts: { flex: 1, paddingVertical: gap.gap8 },
})
