import { useState } from 'react'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { increment } from '@/core/presence'
import type { ScreenProps } from '@/navigation/routes'
import { SearchField } from '../SearchField'
import { SearchInDeliveryNotePage } from './DeliveryNoteLists'
import { useNoteListProps, useUserDeliverySearchNotesInfinite } from './deliveryNotes'

export const DeliverySearchNotesPage = ({ navigation }: ScreenProps<'UserDeliverySearchNotes'>) => {
  const [searchText, setSearchText] = useState('')
  const [fieldNumber, setFieldNumber] = useState(0)
  const list = useNoteListProps(useUserDeliverySearchNotesInfinite(searchText), navigation)

  const replaceText = (text: string) => {
    setSearchText(text)
    // A new, empty field: the old one would keep the former text.
    setFieldNumber(increment)
  }

  return (
    <ViewWithBackground>
      <SearchField
        key={fieldNumber}
        placeholder="číslo dodacího listu"
        keyboardType="numeric"
        autoFocus={false}
        onSearchChange={setSearchText}
      />
      <SearchInDeliveryNotePage {...list} setSearchText={replaceText} />
    </ViewWithBackground>
  )
}
