import { screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { colors, fonts } from '@/theme/tokens'
import { renderApp } from '../../../tests/render'
import { Typography, type TypographyProps } from './Typography'

it.each<[TypographyProps, object]>([
  [{}, { fontSize: 15, fontFamily: fonts.Regular, color: colors.grayDarken3 }],
  [{ h3: true, caption: true }, { fontSize: 13 }],
  [{ size: 12, h1: true }, { fontSize: 12 }],
  [{ color: 'pink', white: true }, { color: colors.white }],
  [{ color: 'pink', style: { color: 'blue' } }, { color: 'blue' }],
  [
    { bold: true, style: { fontWeight: 'bold' } },
    { fontFamily: fonts.Bold, fontWeight: undefined },
  ],
  [
    { center: true, right: true, upperCase: true },
    { textAlign: 'right', textTransform: 'uppercase' },
  ],
  [{ marginTop: true }, { marginTop: 16 }],
  [{ marginTop: '.5x' }, { marginTop: 8 }],
  [{ marginTop: '2X' }, { marginTop: 16 }],
  [
    { margin: 10, marginBottom: 0 },
    { marginTop: 10, marginBottom: 10 },
  ],
  [
    { margin: 10, marginVertical: 4, marginTop: 20 },
    { marginTop: 4, marginBottom: 4, marginLeft: 10 },
  ],
  [{ padding: [8, 12, 4] }, { paddingTop: 8, paddingRight: 12, paddingBottom: 4, paddingLeft: 16 }],
  [{ padding: [0, 12] }, { paddingTop: 16, paddingRight: 12, paddingBottom: 16, paddingLeft: 12 }],
])('%j is drawn as %j', async (props, style) => {
  await renderApp(<Typography {...props}>text</Typography>)
  const drawn = StyleSheet.flatten(screen.getByText('text').props.style)
  expect({ fontWeight: undefined, ...drawn }).toMatchObject(style)
})
