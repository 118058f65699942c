import { View } from 'react-native'
import { ListItem } from '@/components/lists/ListItem'
import { Template } from '@/components/page/Template'
import { type ChosenTheme, useThemeContext } from '@/theme/ColorThemeProvider'
import { useColors } from '@/theme/useColors'

const CHOICES: { title: string; theme: ChosenTheme }[] = [
  { title: 'Zapnuto', theme: 'DARK' },
  { title: 'Vypnuto', theme: 'LIGHT' },
  { title: 'Použít nastavení zařízení', theme: null },
]

export const DarkModePage = () => {
  const colors = useColors()
  const { possibleTheme, setTheme } = useThemeContext()

  return (
    <Template padding scrollable={false}>
      <View role="radiogroup" aria-label="Tmavý režim">
        {CHOICES.map(({ title, theme }) => (
          <ListItem
            key={title}
            bottomBorder
            withLeftMargin={false}
            iconTitle={{ title }}
            icon={{ type: 'radio', checked: possibleTheme === theme }}
            onPress={() => setTheme(theme)}
            style={{ backgroundColor: colors['background-primary'] }}
          />
        ))}
      </View>
    </Template>
  )
}
