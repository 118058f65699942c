import { useState } from 'react'
import { Button as PlatformButton, ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TextInput } from '@/components/inputs/TextInput'
import { HR } from '@/components/layout/HR'
import { Spacer } from '@/components/layout/Spacer'
import { Accordion, NestedAccordion } from '@/components/lists/Accordion'
import { Timeline } from '@/components/lists/Timeline'
import { BlueBox, WarningBox, YellowBox } from '@/components/notices/boxes'
import { ErrorComponent } from '@/components/page/ErrorComponent'
import { GradientBackground } from '@/components/page/GradientBackground'
import { Layout } from '@/components/page/LoadingLayout'
import { PageContainer } from '@/components/page/PageContainer'
import { Page } from '@/components/page/PageContainerMultipleSwr'
import { Error as ErrorView } from '@/components/page/pageErrors'
import { Template } from '@/components/page/Template'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { colorThemeNames } from '@/theme/colorTokens'
import { colors } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { CatalogueCenterView, CatalogueView, centerViewStyles, stretched } from './frames'
import { fakeCart, fakeDiscountCartItem, fakeProductCartItem } from './records'
import type { StoryGroup } from './registry'
import { ThemeColors } from './ThemeColors'

const BARE_ERROR = { is: true, text: 'Some text' }
const FULL_ERROR = { ...BARE_ERROR, buttonText: 'Button text', onPress: () => Popup.show('Click on button') }

const LoadedLater = () => {
  const [isDone, setIsDone] = useState(false)
  const [isShown, setIsShown] = useState(true)
  return (
    <View style={styles.page}>
      <View style={styles.loaded}>
        {isShown && (
          <Layout isDone={isDone}>
            <Typography center>Children content</Typography>
          </Layout>
        )}
      </View>
      <PlatformButton title={isDone ? 'Start loading' : 'Finish loading'} onPress={() => setIsDone(!isDone)} />
      <PlatformButton
        title={isShown ? 'Remove component' : 'Add loading component'}
        onPress={() => setIsShown(!isShown)}
      />
    </View>
  )
}

const Spaced = (props: Parameters<typeof Spacer>[0]) => (
  <View>
    <Typography>Text above spacer.</Typography>
    <Spacer {...props} />
    <Typography>Text below spacer.</Typography>
  </View>
)

const Phone = (props: { color?: string; colorRight?: string }) => (
  <Timeline title="Telefon " content="+420 601 000 000" onRightPress={() => Popup.show('Right press.')} {...props} />
)

const Swatches = () => {
  const color = useColors()['text-primary']
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.swatches}>
        <View style={styles.swatchHeads}>
          <Typography bold color={color} marginRight={70}>
            Light
          </Typography>
          <Typography bold color={color}>
            Dark
          </Typography>
        </View>
        <HR />
        {colorThemeNames.map((name) => (
          <ThemeColors key={name} colorName={name} />
        ))}
      </ScrollView>
    </View>
  )
}

const FIELDS = [
  ['Příjmení', 'surname'],
  ['Jméno', 'name'],
  ['Email', 'email'],
] as const

const DELETION = 'Prosím o smazání všech osobních údajů, které o mně vedete.'
const LONG_WARNING =
  'Přihlášení se nezdařilo. Zkontrolujte prosím, zda jste zadali správný e-mail a heslo, a zkuste to znovu. Pokud potíže trvají, nechte si zaslat nové heslo.'

export const layoutStories: StoryGroup[] = [
  {
    title: 'Template',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Template>
          <Typography>Some template.</Typography>
        </Template>
      ),
      scrollable: () => (
        <Template scrollable>
          <View style={styles.tall}>
            <Typography>Tento řádek stojí uprostřed obsahu, který je vyšší než obrazovka.</Typography>
          </View>
        </Template>
      ),
      padding: () => (
        <Template padding>
          <View>
            <Typography>Some template.</Typography>
          </View>
        </Template>
      ),
    },
  },
  {
    title: 'Layout',
    frame: CatalogueView,
    style: centerViewStyles.centerContainer,
    stories: { default: LoadedLater },
  },
  {
    title: 'Page',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Page showErrors errors={[BARE_ERROR]}>
          <Typography>Some text.</Typography>
        </Page>
      ),
    },
  },
  {
    title: 'PageContainer',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <PageContainer
          swr={{
            data: { ...fakeCart, items: [fakeDiscountCartItem, fakeProductCartItem] },
            error: 'some error',
            mutate: async () => {},
            isValidating: false,
          }}
          errors={[BARE_ERROR]}
          showErrors
        >
          <Typography>Some text.</Typography>
        </PageContainer>
      ),
    },
  },
  {
    title: 'Error',
    frame: CatalogueCenterView,
    stories: {
      default: () => <ErrorView errors={[FULL_ERROR]} onButtonPress={() => Popup.show('Click on button')} />,
      'without button': () => <ErrorView errors={[BARE_ERROR]} />,
    },
  },
  {
    title: 'ErrorComponent',
    frame: CatalogueCenterView,
    stories: {
      default: () => <ErrorComponent />,
      'custom title': () => <ErrorComponent title="Error title" />,
      'custom text': () => <ErrorComponent text="Error text" />,
    },
  },
  {
    title: 'Spacer',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Spaced />,
      'with top border': () => <Spaced withTopBorder />,
      'with mini': () => <Spaced mini />,
      'with height': () => <Spaced height={30} />,
    },
  },
  { title: 'HR', frame: CatalogueCenterView, stories: { default: () => <HR marginTop={10} /> } },
  {
    title: 'GradientBackground',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <GradientBackground
          startingColor={colors.bfGradiant1}
          endingColor={colors.bfGradient2}
          style={{ width: 200, height: 200 }}
        />
      ),
    },
  },
  {
    title: 'Typography',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <ScrollView style={styles.texts}>
          <Typography h1>Heading 1</Typography>
          <Typography h2>Heading 2</Typography>
          <Typography h3>Heading 3</Typography>
          <Typography h4>Heading 4</Typography>
          <Typography title>Title</Typography>
          <Typography subtitle>Subtitle</Typography>
          <Typography caption>Caption</Typography>
          <Typography header>Header</Typography>
          <Typography small>Small</Typography>
          <Typography size={13}>Size 13</Typography>
          <Typography regular>Regular</Typography>
          <Typography bold>Bold</Typography>
          <Typography semibold>Semibold</Typography>
          <Typography medium>Medium</Typography>
          <Typography center>Center</Typography>
          <Typography right>Right</Typography>
          <Typography upperCase>Uppercase</Typography>
          <Typography color="blue">Color blue</Typography>
          <Typography black>Black</Typography>
          <View style={styles.night}>
            <Typography white>White</Typography>
          </View>
          <Typography gray>Gray</Typography>
          <Typography blue>Blue</Typography>
          <Typography navy>Navy</Typography>
          <Typography link>Link</Typography>
          <Typography green>Green</Typography>
          <Typography red>Red</Typography>
          <Typography success>Success</Typography>
        </ScrollView>
      ),
    },
  },
  { title: 'ThemeColors', frame: CatalogueCenterView, stories: { default: Swatches } },
  {
    title: 'BlueBox',
    frame: CatalogueView,
    style: stretched,
    stories: {
      default: () => (
        <ViewWithBackground style={{ padding: 15 }}>
          <BlueBox text="Recenzi může napsat jen přihlášený zákazník." />
        </ViewWithBackground>
      ),
    },
  },
  {
    title: 'WarningBox',
    frame: CatalogueView,
    stories: {
      default: () => (
        <View>
          <WarningBox text="Přihlášení se nezdařilo." style={styles.warning} />
          <WarningBox text={LONG_WARNING} style={styles.warning} />
        </View>
      ),
    },
  },
  {
    title: 'YellowBox',
    frame: CatalogueCenterView,
    stories: {
      leftText: () => <YellowBox leftText="Left" />,
      'leftText & rightText': () => <YellowBox leftText="Left" rightText="Right" />,
      'leftText & closing': () => <YellowBox leftText="Left" onClose={noop} />,
      'leftText & rightText & closing': () => <YellowBox leftText="Left" rightText="Right" onClose={noop} />,
    },
  },
  {
    title: 'Timeline',
    frame: CatalogueCenterView,
    stories: {
      default: () => <Phone color="#8c6200" colorRight="#20648b" />,
      'without color': () => <Phone colorRight="#20648b" />,
      'without color right': () => <Phone color="#8c6200" />,
    },
  },
  {
    title: 'Accordion',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <View style={styles.accordion}>
          <Accordion title="Smazání osobních údajů">
            <Typography size={13} marginHorizontal={16}>
              {DELETION}
            </Typography>
            {FIELDS.map(([label, name]) => (
              <TextInput
                key={name}
                label={label}
                text=""
                focused={false}
                onFocused={() => Popup.show(`Focused on ${name}.`)}
                style={styles.field}
                contentStyle={{ borderRadius: 3 }}
              />
            ))}
            <Button status="SECONDARY" onPress={() => Popup.show('Clicked.')} style={styles.send}>
              Odeslat požadavek
            </Button>
          </Accordion>
        </View>
      ),
    },
  },
  {
    title: 'NestedAccordion',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <NestedAccordion>
          {['First', 'Second', 'Third', 'Fourth', 'Fifth'].map((place) => (
            <Typography key={place}>{place} paragraph</Typography>
          ))}
        </NestedAccordion>
      ),
    },
  },
]

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  loaded: { height: 250 },
  tall: { marginVertical: 400 },
  texts: { width: '50%', flexGrow: 0, maxHeight: '50%', marginVertical: 20 },
  night: { backgroundColor: colors.black, padding: 5 },
  swatches: { alignItems: 'center' },
  swatchHeads: { flexDirection: 'row' },
  warning: { marginBottom: 24 },
  accordion: { width: '100%', alignItems: 'center' },
  field: { marginVertical: 12, marginHorizontal: 16 },
  send: { height: 52, marginTop: 24 },
})
