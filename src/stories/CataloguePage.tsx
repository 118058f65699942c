import { createElement, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ListItem, RIGHT_ARROW_ICON } from '@/components/lists/ListItem'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { ColorThemeProvider, useThemeContext } from '@/theme/ColorThemeProvider'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { STORY_GROUPS, type Stories, type StoryLoader } from './registry'

/** Every component in isolation. Its theme is its own: trying the other one changes nothing for the customer. */
export const CataloguePage = () => (
  <ColorThemeProvider>
    <Catalogue />
  </ColorThemeProvider>
)

/** A list of groups, or the page of the opened one. */
const Catalogue = () => {
  const [opened, setOpened] = useState<{ title: string; stories: Stories }>()
  const { definedTheme, setTheme } = useThemeContext()

  const open = async (title: string, load: StoryLoader) => {
    const { stories } = await load()
    setOpened({ title, stories })
  }

  return (
    <ViewWithBackground>
      <View style={styles.tools}>
        {opened && (
          <Button status="OUTLINED" onPress={() => setOpened(undefined)}>
            Zpět
          </Button>
        )}
        <Button status="OUTLINED" onPress={() => setTheme(definedTheme === 'DARK' ? 'LIGHT' : 'DARK')}>
          Toggle dark theme
        </Button>
      </View>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {opened ? (
          <StoryGroup {...opened} />
        ) : (
          Object.entries(STORY_GROUPS).map(([title, load]) => (
            <ListItem
              key={title}
              bottomBorder
              withLeftMargin={false}
              iconTitle={{ title }}
              icon={RIGHT_ARROW_ICON}
              onPress={() => open(title, load)}
              testID="testIDCatalogueGroup"
            />
          ))
        )}
      </ScrollView>
    </ViewWithBackground>
  )
}

const StoryGroup = ({ title, stories }: { title: string; stories: Stories }) => {
  const labelColor = useColors()['text-quinary']
  return (
    <>
      <Typography h1 bold role="heading">
        {title}
      </Typography>
      {Object.entries(stories).map(([name, draw]) => (
        <View key={name}>
          <Typography caption color={labelColor} marginTop={24} marginBottom={8}>
            {name}
          </Typography>
          {createElement(draw)}
        </View>
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', justifyContent: 'flex-end', gap: gap.gap8, padding: gap.gap8 },
  content: { padding: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
})
