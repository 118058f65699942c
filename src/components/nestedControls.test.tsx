import { screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { renderApp } from '../../tests/render'
import { IconBin } from './icons/icons'
import { TextInput } from './inputs/TextInput'
import { ListItem } from './lists/ListItem'
import { YellowBox } from './notices/boxes'

const noop = () => {}

type Element = ReturnType<typeof screen.getByLabelText>

/** VoiceOver takes an accessible element as one, with all that it holds. */
const isMerged = ({ parent }: Element): boolean =>
  parent !== null && (parent.props.accessible === true || isMerged(parent))

it.each<{ inside: string; label: string; draw: ReactElement }>([
  {
    inside: 'a pressable row',
    label: 'Smazat adresu',
    draw: (
      <ListItem
        iconTitle={{ title: 'Dlouhá 12' }}
        icon={{ type: 'icon', Icon: IconBin, label: 'Smazat adresu', onPress: noop }}
        onPress={noop}
      />
    ),
  },
  {
    inside: 'a pressable note',
    label: 'Zavřít',
    draw: <YellowBox leftText="Nová verze" onPress={noop} onClose={noop} />,
  },
  { inside: 'a pressable field', label: 'Město', draw: <TextInput label="Město" onPress={noop} /> },
])('a screen reader reaches "$label" inside $inside', async ({ label, draw }) => {
  await renderApp(draw)
  expect(isMerged(screen.getByLabelText(label))).toBe(false)
})
