import { useState } from 'react'
import { View } from 'react-native'
import { IconBasket } from '@/components/icons/icons'
import { Stepper } from '@/components/inputs/Stepper'
import { Toggle } from '@/components/inputs/Toggle'
import { HR } from '@/components/layout/HR'
import { Timeline } from '@/components/lists/Timeline'
import { Badge, BadgePicker, RoundBadge } from '@/components/notices/badges'
import { BlueBox, WarningBox, YellowBox } from '@/components/notices/boxes'
import { Empty, EmptyBasketIcon } from '@/components/notices/Empty'
import { GradientBackground } from '@/components/page/GradientBackground'
import { ImagesWithTimeoutAndFullscreenViewer } from '@/components/pictures/ImagesWithTimeoutAndFullscreenViewer'
import { HtmlContent } from '@/components/texts/html'
import { Typography } from '@/components/texts/Typography'
import { noop } from '@/core/presence'
import { SETTINGS } from '@/platform/system/settings'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { Stories } from './registry'

const SortPicker = () => {
  const [items, setItems] = useState(
    ['Doporučujeme', 'Nejlevnější', 'Nejdražší', 'Nejlépe hodnocené'].map((text) => ({ id: text, text })),
  )
  const choose = (id: string) =>
    setItems([...items.filter((item) => item.id === id), ...items.filter((item) => item.id !== id)])
  return <BadgePicker items={items} onItemPress={choose} />
}

const Basket = ({ count }: { count: number | string }) => {
  const color = useColors()['icon-primary']
  return (
    <View style={{ width: 44 }}>
      <IconBasket size={28} color={color} />
      <RoundBadge count={count} />
    </View>
  )
}

const Quantity = ({ start }: { start: number }) => {
  const [count, setCount] = useState(start)
  return (
    <Stepper
      value={count}
      plus={() => setCount(count + 1)}
      minus={() => setCount(count - 1)}
      onlyMinusIfPossible
      onlyPositiveNumbers
    />
  )
}

const PhoneLine = () => (
  <Timeline title="Telefon" content="+420 123 456 789" colorRight={useColors()['text-link']} onRightPress={noop} />
)

const Switch = ({ start }: { start: boolean }) => {
  const [isOn, setIsOn] = useState(start)
  return <Toggle value={isOn} onValueChange={setIsOn} label="Upozornění" />
}

const PHOTOS = [1, 2, 3].map((view) => `${SETTINGS.imageHost}/obrazek/produkt/laptop/seda/${view}/${view}.svg`)

const ARTICLE = `
  <h2>Jak vybrat sluchátka</h2>
  <p>Začněte tím, <b>kde</b> je budete nosit. Rady najdete v <a href="/magazin/sluchatka">našem magazínu</a>.</p>
  <ul><li>do města: potlačení hluku</li><li>na sport: odolnost proti potu</li></ul>
  <h3>Cena</h3><p>Dobrá sluchátka stojí od 1 500 Kč.</p>`

const LONG = 'Objednávku s dárkovým balením a montáží připravíme nejpozději druhý pracovní den po jejím zaplacení.'

export const stories: Stories = {
  'notes and rules': () => (
    <View style={{ gap: gap.gap12 }}>
      <WarningBox text="Zboží si prosím vyzvedněte do pátku, potom objednávku zrušíme." />
      <BlueBox text="Recenzi můžete napsat po přihlášení." additionalUnderlinedText="Přihlásit se" onPress={noop} />
      <YellowBox leftText="Doprava zdarma nad 1 000 Kč" rightText="Více" onPress={noop} />
      <YellowBox leftText="Stáhněte si novou verzi aplikace" onPress={noop} onClose={noop} />
      <HR maxStretch />
      <PhoneLine />
      <Timeline title="Po–Pá" content="8:00–20:00" />
    </View>
  ),
  'notes with long texts': () => (
    <View style={{ gap: gap.gap12 }}>
      <WarningBox text={LONG} />
      <BlueBox text={LONG} additionalUnderlinedText="Podrobnosti o dárkovém balení" onPress={noop} />
      <BlueBox text={LONG} />
      <YellowBox leftText={LONG} />
      <YellowBox leftText={LONG} rightText="Podrobnosti o dárkovém balení" onPress={noop} />
      <YellowBox leftText={LONG} rightText="Podrobnosti" onPress={noop} onClose={noop} />
      <Timeline title="Provozní doba o svátcích" content={LONG} />
    </View>
  ),
  'badges and counters': () => (
    <View style={{ gap: gap.gap16 }}>
      <SortPicker />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap16 }}>
        <Basket count={0} />
        <Basket count={3} />
        <Basket count={120} />
        <Basket count="!" />
        <Badge badge={{ text: 'Novinka', color: { text: colors.white, background: colors.greenDarken1 } }} />
      </View>
      <Quantity start={1} />
      <Quantity start={12} />
      <View style={{ flexDirection: 'row', gap: gap.gap16 }}>
        <Switch start={false} />
        <Switch start />
      </View>
      <GradientBackground
        startingColor={colors.bfGradiant1}
        endingColor={colors.bfGradient2}
        style={{ padding: gap.gap24 }}
      >
        <Typography white bold>
          Výprodej končí o půlnoci
        </Typography>
      </GradientBackground>
    </View>
  ),
  'empty basket': () => (
    <View style={{ height: 480 }}>
      <Empty title="Košík je prázdný" subtitle="Vyberte si z tisíců produktů." icon={EmptyBasketIcon} />
    </View>
  ),
  'empty list': () => (
    <View style={{ height: 480 }}>
      <Empty title="Nic jsme nenašli" action={{ title: 'Zrušit filtry', onPress: noop }} />
    </View>
  ),
  'an article from the server': () => <HtmlContent html={ARTICLE} />,
  photos: () => (
    <ImagesWithTimeoutAndFullscreenViewer
      photos={PHOTOS}
      containerStyle={{ flexDirection: 'row', gap: gap.gap8 }}
      imageContainerStyle={{ width: 80, height: 80 }}
    />
  ),
}
