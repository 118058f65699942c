import { useDeferredValue, useState } from 'react'
import { checkEnoughNonWhiteChars } from '@/components/inputs/DebouncedSearchInput'
import { Template } from '@/components/page/Template'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { useHistoryAction } from '@/shop/history/HistoryProvider'
import { SearchInput } from '@/shop/search/SearchInput'
import { LastItems } from './LastItems'
import { SearchResults } from './SearchResults'
import { useSearchSorts } from './searchSorts'

export const SearchPage = () => {
  const [searchText, setSearchText] = useState('')
  const [isTyping, setIsTyping] = useState(false)
  const [field, setField] = useState({ number: 0, phrase: '' })
  const [sorts, setSorts] = useSearchSorts()
  const { addToSearchedPhrases } = useHistoryAction()
  // Typing comes before drawing the results, so that it never hangs.
  const shownText = useDeferredValue(searchText)

  const search = (text: string) => {
    setSearchText(text)
    setIsTyping(false)
  }
  const searchPhrase = (phrase: string) => {
    // A new field, because the old one may be about to report the text that was typed last.
    setField({ number: field.number + 1, phrase })
    search(phrase)
    addToSearchedPhrases({ id: phrase })
    dismissKeyboard()
  }

  return (
    <Template fullscreen scrollable={false} animate={false}>
      <SearchInput
        key={field.number}
        phrase={field.phrase}
        setSearchText={search}
        onTyping={() => setIsTyping(true)}
        searchPhrase={searchPhrase}
      />
      {checkEnoughNonWhiteChars(shownText) && sorts ? (
        <SearchResults
          key={shownText}
          searchText={shownText}
          isOutdated={isTyping || shownText !== searchText}
          sorts={sorts}
          setSorts={setSorts}
        />
      ) : (
        <LastItems onSearchPhrasePress={searchPhrase} />
      )}
    </Template>
  )
}
