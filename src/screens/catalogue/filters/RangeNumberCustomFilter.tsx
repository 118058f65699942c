import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductFilter } from '@/api/records/category'
import { Button } from '@/components/buttons/Button'
import { MinMaxInput } from '@/components/numberInputs/MinMaxInput'
import { Slider } from '@/components/numberInputs/Slider'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { useCategoryFilterValues, useCategorySetFilterValue } from '@/state/catalogue/categoryHooks'
import { sizes } from '@/theme/tokens'
import { clamp, createRangeValue, enterEnd, getShownRange, type Range, type RangeEnd } from './filterRange'

/** How long the customer must pause before the range is stored and the shop is asked. */
const PAUSE = 500

type Move = {
  range: Range
  /** What the fields and the slider show: the former range, as long as a number is only half typed. */
  shown: Range
}

/** The range that the customer is changing, else the stored one. */
const useRange = (filter: ProductFilter, bounds: Range, categoryId: string) => {
  const values = useCategoryFilterValues(filter.id, categoryId)
  const setValue = useCategorySetFilterValue(filter, categoryId)
  const [moved, setMoved] = useState<Move>()
  const [seenValues, setSeenValues] = useState(values)
  const [min, max] = bounds

  // The stored range was cleared or replaced meanwhile. That is newer than what was moved here.
  if (values !== seenValues) {
    setSeenValues(values)
    setMoved(undefined)
  }

  const range = moved?.shown ?? getShownRange(bounds, values)
  const move = (next: Range, shown = next) => {
    // Touching a field changes nothing yet.
    if (moved || String(next) !== String(range)) setMoved({ range: next, shown })
  }

  const store = () => {
    if (moved) {
      const [low, high] = moved.range
      const isWhole = low === min && high === max
      setValue(undefined, isWhole ? 'clearFilter' : 'replaceAllValuesByOne', [createRangeValue(filter, moved.range)])
      setMoved(undefined)
    }
  }
  const storeMoved = useEffectEvent(store)
  const settled = moved && moved.range === moved.shown ? moved : undefined

  useEffect(() => {
    const timer = settled && setTimeout(() => storeMoved(), PAUSE)
    return () => clearTimeout(timer)
  }, [settled])
  useEffect(() => () => storeMoved(), [])

  return { range, move, store }
}

type RangeNumberCustomFilterProps = {
  filter: ProductFilter
  categoryId: string
  onShowingFiltersPress: () => void
}

/** Chooses the values between two numbers. Without both bounds there is nothing to choose from. */
export const RangeNumberCustomFilter = ({ filter, ...props }: RangeNumberCustomFilterProps) => {
  const { min, max } = filter
  return min === undefined || max === undefined ? null : (
    <SliderWithInputsContainer {...props} filter={filter} bounds={[min, max]} />
  )
}

const SliderWithInputsContainer = ({
  filter,
  categoryId,
  bounds,
  onShowingFiltersPress,
}: RangeNumberCustomFilterProps & { bounds: Range }) => {
  const { range, move, store } = useRange(filter, bounds, categoryId)
  const [low, high] = range
  const [min, max] = bounds

  const type = (end: RangeEnd) => (text: string) => {
    const next = enterEnd(range, bounds, end, text)
    // A number beyond a bound or the other end may be only half typed: it waits until the field is left.
    const isWhole = next[end] === Number(text) && next[1 - end] === range[1 - end]
    move(next, isWhole ? next : range)
  }
  const finish = (end: RangeEnd) => (text: string) => {
    const next = enterEnd(range, bounds, end, text)
    move(next)
    return String(next[end])
  }

  return (
    <View style={styles.page}>
      <MinMaxInput
        min={low}
        max={high}
        onMinChange={type(0)}
        onMaxChange={type(1)}
        formatMinValueExternal={finish(0)}
        formatMaxValueExternal={finish(1)}
      />
      <Slider
        min={min}
        max={max}
        values={range}
        onValuesChange={([lower, upper]) => move([clamp(lower, min, upper), clamp(upper, lower, max)])}
      />
      <View onStartShouldSetResponder={() => true} onResponderRelease={dismissKeyboard} style={styles.end}>
        <Button
          onPress={() => {
            store()
            onShowingFiltersPress()
          }}
        >
          Zobrazit
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: sizes.screenHorizontalPadding },
  end: { flex: 1, justifyContent: 'flex-end' },
})
