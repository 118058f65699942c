import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconList, IconRightArrow } from '@/components/icons/icons'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { PageBoundary } from '@/components/page/boundaries'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { hasNormalizedString } from '@/core/texts'
import { HeaderIcon } from '@/shop/header/HeaderIcon'
import { border, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ActionLog, forgetActions } from './actions'
import { STORIES } from './registry'
import { TITLES } from './TITLES'

/** Every component and page of the application in isolation: a list of them all, and the opened story over it. */
export const CatalogueUIRoot = () => {
  const [openedIndex, setOpenedIndex] = useState<number>()

  const open = (index?: number) => {
    forgetActions()
    setOpenedIndex(index)
  }

  return (
    <ViewWithBackground>
      {/* It stays, so that one comes back to the same place. */}
      <View style={[styles.page, openedIndex !== undefined && styles.hidden]}>
        <StoryList open={open} />
      </View>
      {openedIndex !== undefined && <Canvas key={openedIndex} index={openedIndex} open={open} />}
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
    <Pressable role="button" onPress={onPress} testID="testIDOpenStory" style={[styles.story, { backgroundColor }]}>
      <Typography caption>{name}</Typography>
    </Pressable>
  )
}

const Canvas = ({ index, open }: { index: number; open: (index?: number) => void }) => {
  const opened = STORIES[index]
  if (!opened) return null
  const { frame: Frame, title, name, story, style, isUnnamed } = opened
  return (
    <View style={styles.page}>
      <View style={styles.tools}>
        <HeaderIcon icon={IconList} label="Seznam komponent" onPress={() => open()} />
        <Typography caption testID="testIDStoryPlace">
          {index + 1} / {STORIES.length}
        </Typography>
        <HeaderIcon icon={IconRightArrow} label="Další" onPress={() => open((index + 1) % STORIES.length)} />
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
  hidden: { display: 'none' },
  list: { paddingHorizontal: sizes.screenHorizontalPadding, paddingBottom: sizes.fixBottomSpace },
  group: { paddingVertical: gap.gap8 },
  stories: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap8, marginTop: gap.gap8 },
  story: { minHeight: 40, justifyContent: 'center', paddingHorizontal: gap.gap12, borderRadius: border.radiusLarge },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
