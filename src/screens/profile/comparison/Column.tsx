import { StyleSheet } from 'react-native'
import { PlainText, PlainView } from '@/platform/views/plain'
import { fonts, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { CompareColumn } from './compareColumns'
import type { CompareRow } from './compareRows'
import { SECTION_HEADER_HEIGHT, TITLE_HEIGHT, VALUE_HEIGHT } from './compareSizes'

type ColumnProps = { column: CompareColumn; rows: CompareRow[] }

/**
 * The values of one product. It leaves room for the headers and titles of the rows, which are drawn over all columns.
 */
export const Column = ({ column: { columnValues }, rows }: ColumnProps) => {
  const table = useColors()

  return rows.map(({ key, section, line }) =>
    line === undefined ? (
      <PlainView key={key} style={styles.header} />
    ) : (
      <PlainView key={key} style={[styles.value, { borderColor: table['compare-line'] }]}>
        <PlainText numberOfLines={3} adjustsFontSizeToFit style={[styles.text, { color: table['text-primary'] }]}>
          {columnValues[section]?.values[line]?.value}
        </PlainText>
      </PlainView>
    ),
  )
}

const styles = StyleSheet.create({
  header: { height: SECTION_HEADER_HEIGHT },
  value: {
    width: '100%',
    height: VALUE_HEIGHT,
    marginTop: TITLE_HEIGHT,
    paddingVertical: 2,
    paddingHorizontal: 5,
    borderRightWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: sizes.caption, fontFamily: fonts.Regular, lineHeight: 17, textAlign: 'center' },
})
