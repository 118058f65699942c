import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { PagerInfo } from '@/api/paging'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { useFrame } from '@/platform/frame/frame'
import { IconInvoice } from '../pictures'
import { DeliveryNote } from './DeliveryNote'
import type { PreparedNote } from './deliveryNotes'

type DeliveryNotePageProps = RecordListState & {
  data: PreparedNote[]
  pager?: PagerInfo
  setPage: (page: number) => void
  /** What an empty list says. */
  empty?: ReactNode
}

export const DeliveryNotePage = ({ data, pager, setPage, empty, ...list }: DeliveryNotePageProps) => (
  <RecordList
    {...list}
    items={data}
    renderItem={renderItem}
    keyExtractor={keyExtractor}
    initialNumToRender={5}
    maxToRenderPerBatch={5}
    empty={empty ?? <Empty title="Nemáte žádné dodací listy" icon={IconInvoice} action="home" />}
    paging={{ pager, onPageChange: setPage }}
  />
)

const renderItem = ({ item }: { item: PreparedNote }) => <DeliveryNote deliveryNote={item} />
const keyExtractor = ({ code }: PreparedNote) => code

type SearchInDeliveryNotePageProps = Omit<DeliveryNotePageProps, 'empty'> & { setSearchText: (text: string) => void }

export const SearchInDeliveryNotePage = ({ setSearchText, ...list }: SearchInDeliveryNotePageProps) => (
  <DeliveryNotePage {...list} empty={<DeliveryNoteEmptyComponent onPress={() => setSearchText('')} />} />
)

const DeliveryNoteEmptyComponent = ({ onPress }: { onPress: () => void }) => (
  <View style={{ flex: 1, marginTop: useFrame().height / 10 }}>
    <Empty title="Nic jsme nenašli" icon={IconInvoice} action={{ title: 'Zobrazit všechny dodací listy', onPress }} />
  </View>
)
