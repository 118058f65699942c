import type { TextInputSubmitEditingEvent } from 'react-native'
import { DEFAULT_NON_WHITE_CHARACTERS_NUMBER, DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { TimeUtils } from '@/core/TimeUtils'
import { useHistoryAction, useHistoryState } from '@/shop/history/HistoryProvider'
import { inputPlaceholder } from './SearchButton'

type SearchInputProps = {
  /** What the field begins with. */
  phrase: string
  setSearchText: (text: string) => void
  onTyping?: () => void
  /** Gets the newest phrase again when the customer submits an empty field. */
  searchPhrase?: (phrase: string) => void
}

export const SearchInput = ({ phrase, setSearchText, onTyping, searchPhrase }: SearchInputProps) => {
  const { lastSearchedPhrases } = useHistoryState()
  const { addToSearchedPhrases } = useHistoryAction()

  const repeatNewestPhrase = ({ nativeEvent: { text } }: TextInputSubmitEditingEvent) => {
    const [newest] = lastSearchedPhrases
    if (!text && newest) {
      searchPhrase?.(newest.id)
    }
  }

  return (
    <DebouncedSearchInput
      placeholder={`${inputPlaceholder}…`}
      defaultValue={phrase}
      debounceMs={TimeUtils.second}
      onTyping={onTyping}
      onSearchChange={setSearchText}
      onSearchChangeStorageSave={(id) => addToSearchedPhrases({ id })}
      enoughNonWhiteCharactersToSearch={DEFAULT_NON_WHITE_CHARACTERS_NUMBER}
      onSubmitEditing={repeatNewestPhrase}
      autoFocus={!phrase}
      onScreenFocusMakeInputFocus
    />
  )
}
