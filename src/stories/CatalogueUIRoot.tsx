import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { writeMemory } from '@/api/writeMemory'
import { IconButton } from '@/components/buttons/IconButton'
import { Pressable } from '@/components/buttons/Pressable'
import { IconList, IconRightArrow } from '@/components/icons/icons'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { PageBoundary } from '@/components/page/boundaries'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { hasNormalizedString } from '@/core/texts'
import type { ScreenProps } from '@/navigation/routes'
import { useOncePress } from '@/shop/category/useOncePress'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ActionLog, forgetActions } from './actions'
import { STORIES } from './registry'
import { TITLES } from './TITLES'

/** Every component and page of the application in isolation: a list of them all, or one story opened from there. */
export const CatalogueUIRoot = ({ navigation, route }: ScreenProps<'RootCatalogue'>) => {
  const storyIndex = route.params?.storyIndex
  return (
    <ViewWithBackground>
      {storyIndex === undefined ? (
        <StoryList open={(index) => navigation.push('RootCatalogue', { storyIndex: index })} />
      ) : (
        <Canvas key={storyIndex} index={storyIndex} navigation={navigation} />
      )}
    </ViewWithBackground>
  )
}

const ALL = STORIES.map((story, index) => ({ ...story, index }))

const StoryList = ({ open }: { open: (index: number) => void }) => {
  const [phrase, setPhrase] = useState('')
  const found = ALL.filter(({ title, name }) => hasNormalizedString(`${title} ${name}`, phrase, false))
  const titles = TITLES.filter((title) => found.some((story) => story.title === title))

  return (
    <>
      <DebouncedSearchInput
        placeholder="Hledat komponentu"
        autoFocus={false}
        debounceMs={200}
        onSearchChange={setPhrase}
      />
      <FlatList
        data={titles}
        keyExtractor={(title) => title}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        testID="testIDStoryList"
        renderItem={({ item }) => (
          <View style={styles.group}>
            <Typography semibold role="heading">
              {item}
            </Typography>
            <View style={styles.stories}>
              {found
                .filter(({ title }) => title === item)
                .map(({ name, index }) => (
                  <StoryButton key={index} name={name} onPress={() => open(index)} />
                ))}
            </View>
          </View>
        )}
      />
    </>
  )
}

const StoryButton = ({ name, onPress }: { name: string; onPress: () => void }) => {
  const backgroundColor = useColors()['background-quaternary']
  return (
    <Pressable
      role="button"
      onPress={useOncePress(onPress)}
      testID="testIDOpenStory"
      style={[styles.story, { backgroundColor }]}
    >
      <Typography caption>{name}</Typography>
    </Pressable>
  )
}

const Canvas = ({ index, navigation }: { index: number; navigation: ScreenProps<'RootCatalogue'>['navigation'] }) => {
  const color = useColors()['icon-primary']
  useEffect(() => forgetActions, [])
  useEffect(writeMemory.keepDraftsApart, [])
  const opened = STORIES[index]
  if (!opened) return null
  const { frame: Frame, title, name, story, style, isUnnamed } = opened
  const openNext = () => navigation.setParams({ storyIndex: (index + 1) % STORIES.length })

  return (
    <View style={styles.page}>
      <View style={styles.tools}>
        <IconButton icon={IconList} label="Seznam komponent" size={20} color={color} onPress={navigation.goBack} />
        <Typography caption testID="testIDStoryPlace">
          {index + 1} / {STORIES.length}
        </Typography>
        <IconButton icon={IconRightArrow} label="Další" size={20} color={color} onPress={openNext} />
      </View>
      <View style={styles.page} testID="testIDStory">
        <PageBoundary>
          <Frame story={story} style={style} {...(!isUnnamed && { title, context: { name } })} />
        </PageBoundary>
      </View>
      <ActionLog />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  group: { paddingVertical: gap.gap8 },
  stories: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap8, marginTop: gap.gap8 },
  story: { minHeight: 40, justifyContent: 'center', paddingHorizontal: gap.gap12, borderRadius: border.radiusLarge },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
