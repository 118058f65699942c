import { createElement, type PropsWithChildren, type ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { Spacer } from '@/components/layout/Spacer'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { useThemeContext } from '@/theme/ColorThemeProvider'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export type FrameProps = {
  /** Drawn as a component of its own, so it may keep state with hooks. */
  story: () => ReactNode
  title?: string
  context?: { name: string }
  style?: StyleProp<ViewStyle>
}

const TitleLine = ({ title = '', context }: FrameProps) => (
  <Typography
    center
    numberOfLines={1}
    style={[centerViewStyles.title, { backgroundColor: useColors()['background-quinary'] }]}
  >
    {title} - {context?.name}
  </Typography>
)

/** Changes the theme of the whole application. */
export const ToggleTheme = () => {
  const { definedTheme, setTheme } = useThemeContext()
  const isDark = definedTheme === 'DARK'
  return (
    <View style={styles.row} testID="testIDToggleTheme">
      <CheckBox checked={isDark} onPress={() => setTheme(isDark ? 'LIGHT' : 'DARK')} label="Toggle dark theme" />
      <Typography color={useColors()['text-primary']} style={styles.label}>
        Toggle dark theme
      </Typography>
    </View>
  )
}

export const CatalogueCenterView = (props: FrameProps) => (
  <ViewWithBackground style={[centerViewStyles.centerContainer, props.style]}>
    <TitleLine {...props} />
    <ToggleTheme />
    {createElement(props.story)}
  </ViewWithBackground>
)

/** For a story that needs the whole width of a frame that centres it. */
export const Wide = ({ children }: PropsWithChildren) => <View style={styles.wide}>{children}</View>

const TopView = ({ children, ...props }: PropsWithChildren<FrameProps>) => (
  <ViewWithBackground style={[centerViewStyles.container, props.style]}>
    <TitleLine {...props} />
    <Spacer />
    <ToggleTheme />
    {children}
  </ViewWithBackground>
)

export const CatalogueView = (props: FrameProps) => <TopView {...props}>{createElement(props.story)}</TopView>

export const CatalogueScrollView = (props: FrameProps) => (
  <TopView {...props}>
    <ScrollView style={centerViewStyles.container}>
      {createElement(props.story)}
      <View style={centerViewStyles.space} />
    </ScrollView>
  </TopView>
)

export const centerViewStyles = StyleSheet.create({
  centerContainer: {
    height: '100%',
    width: '100%',
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // Below the title.
    paddingTop: 20,
  },
  container: { paddingTop: 10, paddingHorizontal: 10 },
  strechedContainer: { flexDirection: 'column', alignItems: 'stretch', justifyContent: 'space-evenly', padding: 10 },
  title: { position: 'absolute', top: 0, left: 0, right: 0, textAlign: 'center' },
  space: { height: 50 },
})

export const stretched = centerViewStyles.strechedContainer

const styles = StyleSheet.create({
  wide: { width: '100%', paddingHorizontal: 10 },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginLeft: gap.gap4 },
})
