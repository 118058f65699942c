import { FlashList } from '@shopify/flash-list'
import { useState } from 'react'
import { View } from 'react-native'
import { IconBin, IconHeart, IconInfo } from '@/components/icons/icons'
import { CheckBox, CheckBoxWithText } from '@/components/inputs/CheckBox'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Accordion, NestedAccordion } from '@/components/lists/Accordion'
import { InnerListItem } from '@/components/lists/InnerListItem'
import { EXTERNAL_ICON, GRAY_DOWN_ARROW_ICON, ListItem, RIGHT_ARROW_ICON } from '@/components/lists/ListItem'
import { MenuItems } from '@/components/lists/MenuItems'
import { PagerFooter } from '@/components/lists/Pager'
import { Typography } from '@/components/texts/Typography'
import { noop } from '@/core/presence'
import { colors, gap } from '@/theme/tokens'
import type { Stories } from './registry'

/** The control has an action of its own, so its press must not count as one of the row. */
const PressedLast = () => {
  const [pressed, setPressed] = useState('nic')
  return (
    <ListItem
      onPress={() => setPressed('řádek')}
      withRightPadding
      iconTitle={{ title: `Naposledy stisknuto: ${pressed}` }}
      icon={{ type: 'checkbox', onPress: () => setPressed('políčko') }}
      testID="testIDPressedLast"
    />
  )
}

const Choice = () => {
  const [selectedId, setSelectedId] = useState('2')
  return (
    <SelectBoxItem
      items={[
        { id: '1', title: 'Všechny' },
        { id: '2', title: 'Aktivní' },
        { id: '3', title: 'Oblíbené', Icon: IconHeart },
      ]}
      selectedId={selectedId}
      onChange={setSelectedId}
    />
  )
}

const Consent = ({ disabled }: { disabled?: boolean }) => {
  const [isChecked, setIsChecked] = useState(!disabled)
  return (
    <CheckBoxWithText
      label="Souhlasím se zasíláním novinek na uvedený e-mail"
      checked={isChecked}
      toggle={setIsChecked}
      disabled={disabled}
    />
  )
}

const PagedList = ({
  pagesTotal,
  start,
  isInPlimMag,
}: {
  pagesTotal: number
  start: number
  isInPlimMag?: boolean
}) => {
  const [page, setPage] = useState(start)
  return (
    <PagerFooter
      pager={{ page, pagesTotal, pageSize: 30, itemsTotal: pagesTotal * 30 }}
      onPageChange={setPage}
      onLoadMore={() => setPage(page + 1)}
      isInPlimMag={isInPlimMag}
    />
  )
}

const LONG_TITLE = 'Prodloužená záruka a pojištění proti náhodnému poškození domácích spotřebičů'

/** The control at the right end stays whole, however long the text beside it is. */
const LongRows = () => {
  const row = { onPress: noop, bottomBorder: true, withRightPadding: true } as const
  const iconTitle = { title: LONG_TITLE, subTitle: 'Platí i pro výrobky, které jste koupili v posledních 14 dnech' }
  return (
    <View>
      <ListItem {...row} iconTitle={iconTitle} icon={RIGHT_ARROW_ICON} />
      <ListItem {...row} iconTitle={iconTitle} icon={{ ...RIGHT_ARROW_ICON, text: 128 }} />
      <ListItem {...row} iconTitle={iconTitle} icon={{ type: 'checkbox', checked: true }} />
      <ListItem
        {...row}
        iconTitle={{ ...iconTitle, icon: { Svg: IconHeart, color: colors.white, backgroundColor: colors.red } }}
        icon={{ type: 'icon', Icon: IconBin, label: 'Smazat', onPress: noop }}
      />
      <ListItem {...row} icon={RIGHT_ARROW_ICON} SvgComponent={IconInfo}>
        <InnerListItem title={LONG_TITLE} subtitle="Náměstí Krále Jiřího z Poděbrad 1234/56b, 130 00 Praha 3" />
      </ListItem>
    </View>
  )
}

const ROWS = Array.from({ length: 1000 }, (_, index) => `Řádek ${index + 1}`)

export const stories: Stories = {
  'list rows': () => (
    <View>
      <ListItem onPress={noop} bottomBorder withRightPadding iconTitle={{ title: 'Vzhled' }} icon={RIGHT_ARROW_ICON} />
      <ListItem
        onPress={noop}
        bottomBorder
        withRightPadding
        iconTitle={{ title: 'Barva' }}
        icon={{ ...RIGHT_ARROW_ICON, text: 3 }}
      />
      <ListItem
        onPress={noop}
        bottomBorder
        withRightPadding
        iconTitle={{ title: 'Obchodní podmínky' }}
        icon={EXTERNAL_ICON}
      />
      <ListItem
        onPress={noop}
        bottomBorder
        withRightPadding
        iconTitle={{ title: 'Jen skladem' }}
        icon={{ type: 'checkbox', checked: true }}
      />
      <ListItem
        onPress={noop}
        bottomBorder
        withRightPadding
        disabled
        withLeftMargin={false}
        withHorizontalPadding
        iconTitle={{ title: 'Na splátky', subTitle: 'Od 3 000 Kč' }}
        icon={{ type: 'radio' }}
      />
      <View style={{ padding: gap.gap16 }}>
        <ListItem
          onPress={noop}
          bordered
          withLeftMargin={false}
          withHorizontalPadding
          withVerticalPadding
          withMarginBottom
          iconTitle={{
            title: 'Oblíbené produkty',
            subTitle: '12 položek',
            icon: { Svg: IconHeart, color: colors.white, backgroundColor: colors.red },
          }}
          icon={GRAY_DOWN_ARROW_ICON}
        />
        <ListItem
          onPress={noop}
          bordered
          withLeftMargin={false}
          withHorizontalPadding
          icon={RIGHT_ARROW_ICON}
          SvgComponent={IconInfo}
        >
          <InnerListItem title="Prodejna Letná" subtitle={'Milady Horákové 10\n  170 00  Praha 7'} />
        </ListItem>
      </View>
    </View>
  ),
  'rows with long texts': () => <LongRows />,
  'a control inside a pressable row': () => <PressedLast />,
  'check boxes and radio buttons': () => (
    <View style={{ gap: gap.gap16 }}>
      {[false, true].map((isRadio) => (
        <View key={String(isRadio)} style={{ flexDirection: 'row', gap: gap.gap24 }}>
          <CheckBox isRadio={isRadio} label="Nevybráno" onPress={noop} />
          <CheckBox isRadio={isRadio} label="Vybráno" checked onPress={noop} />
          <CheckBox isRadio={isRadio} label="Nedostupné" disabled onPress={noop} />
          <CheckBox isRadio={isRadio} label="Vybráno, nedostupné" checked disabled onPress={noop} />
        </View>
      ))}
      <Consent />
      <Consent disabled />
      <Choice />
    </View>
  ),
  pagers: () => (
    <View>
      <PagedList pagesTotal={20} start={10} />
      <PagedList pagesTotal={3} start={1} isInPlimMag />
    </View>
  ),
  menus: () => (
    <MenuItems
      title="Můj účet"
      items={[
        { title: 'Objednávky', Icon: IconHeart, badge: '2/14', type: 'classic', onPress: noop },
        { title: 'Reklamace', badge: 0, type: 'classic', onPress: noop },
        { title: 'Věrnostní klub', badge: 250, type: 'bonusClub', onPress: noop },
        { title: 'Načítá se', Icon: IconHeart, isLoading: true, badge: 'arrow', onPress: noop },
        { title: 'Nápověda', badge: 'external', onPress: noop },
      ]}
    />
  ),
  'menus with long texts': () => (
    <MenuItems
      title={LONG_TITLE}
      items={[
        { title: LONG_TITLE, Icon: IconHeart, badge: '12/140', type: 'classic', onPress: noop },
        { title: 'Nejneobhospodařovávatelnějšími spotřebiči', badge: 'arrow', onPress: noop },
      ]}
    />
  ),
  accordions: () => (
    <View style={{ gap: gap.gap16 }}>
      <Accordion title="Jak dlouho trvá doručení?" isFullWidth withContentPadding isExpanded>
        <Typography>Zboží skladem doručíme druhý pracovní den.</Typography>
      </Accordion>
      <Accordion title="Mohu zboží vrátit?" isFullWidth>
        <Typography>Ano, do 30 dnů.</Typography>
      </Accordion>
      <Accordion title={LONG_TITLE} isFullWidth>
        <Typography>Ano.</Typography>
      </Accordion>
      <NestedAccordion>
        {['První', 'Druhá', 'Třetí', 'Čtvrtá', 'Pátá'].map((text) => (
          <Typography key={text}>{text} odpověď</Typography>
        ))}
      </NestedAccordion>
    </View>
  ),
  'a thousand rows': () => (
    <View style={{ height: 600 }}>
      <FlashList
        data={ROWS}
        renderItem={({ item }) => (
          <ListItem
            bottomBorder
            withLeftMargin={false}
            iconTitle={{ title: item }}
            icon={RIGHT_ARROW_ICON}
            onPress={noop}
          />
        )}
        testID="testIDLongList"
      />
    </View>
  ),
}
