import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonStatus, type ButtonVariant } from '@/components/buttons/Button'
import { MultipleTap } from '@/components/buttons/MultipleTap'
import { IconDocs, IconEye, IconMapPin, IconSearch, IconTruck } from '@/components/icons/icons'
import { CheckBox } from '@/components/inputs/CheckBox'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Selectbox, type SelectboxOption, type SelectboxProps } from '@/components/inputs/Selectbox'
import { TextArea, TextInput, type TextInputProps } from '@/components/inputs/TextInput'
import { TextMultilineInput } from '@/components/inputs/TextMultilineInput'
import { Toggle } from '@/components/inputs/Toggle'
import { Spacer } from '@/components/layout/Spacer'
import { MinMaxInput } from '@/components/numberInputs/MinMaxInput'
import { SimpleNumberInput } from '@/components/numberInputs/SimpleNumberInput'
import { Slider } from '@/components/numberInputs/Slider'
import { Stepper } from '@/components/numberInputs/Stepper'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { IconUlozenkaCircle } from '@/screens/basket/pickup/networkIcons'
import { colors } from '@/theme/tokens'
import { action } from './actions'
import { CatalogueCenterView, CatalogueView, stretched, Wide } from './frames'
import type { StoryGroup } from './registry'

const LOOKS = [ButtonStatus.PRIMARY, ButtonStatus.SECONDARY, ButtonStatus.OUTLINED] as const
const MAGAZINE_LOOKS = { PlimMag: ButtonStatus.PLIMMAG, 'PlimMag-Outlined': ButtonStatus.PLIMMAG_OUTLINED }

/** Every look in one state, named as "Normal-Primary". */
const createButtons = (variant: ButtonVariant) => {
  const write = (word: string) => word.charAt(0) + word.slice(1).toLowerCase()
  const looks = [
    ...LOOKS.map((look) => [`${write(variant)}-${write(look)}`, look] as const),
    ...Object.entries(MAGAZINE_LOOKS),
  ]
  return () => (
    <View>
      {looks.map(([label, status], index) => (
        <View key={label}>
          {index > 0 && <Spacer />}
          <Button status={status} variant={variant}>
            {label}
          </Button>
        </View>
      ))}
    </View>
  )
}

const FIELDS: Pick<TextInputProps, 'label' | 'LeftIcon' | 'rightIcon'>[] = [
  { label: 'Input without icons' },
  { label: 'Input with left icon', LeftIcon: IconMapPin },
  { label: 'Input with right icon', rightIcon: { icon: IconEye } },
  { label: 'Input with both icons', LeftIcon: IconSearch, rightIcon: { icon: IconEye } },
]
const NONE = -1
const USER = 'jana'

type FieldsProps = TextInputProps & { areAllFocused?: boolean }

const Fields = ({ text = '', areAllFocused = false, ...props }: FieldsProps) => {
  const [texts, setTexts] = useState<Record<number, string>>(() => ({ 1: text, 2: text, 3: text, 4: text }))
  const [focusedNumber, setFocusedNumber] = useState(NONE)
  return (
    <View>
      {FIELDS.map((field, index) => {
        const number = index + 1
        return (
          <TextInput
            key={field.label}
            {...field}
            helpText="Help text"
            text={texts[number]}
            focused={areAllFocused || focusedNumber === number}
            onFocused={() => setFocusedNumber(number)}
            onChangeText={(changed) => setTexts({ ...texts, [number]: changed })}
            {...props}
          />
        )
      })}
    </View>
  )
}

const Password = () => {
  const [text, setText] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  return (
    <TextInput
      label="Password"
      variant="SECURE"
      text={text}
      onChangeText={setText}
      focused={isFocused}
      onFocused={() => setIsFocused(true)}
    />
  )
}

const Problem = ({ start = '', startsFocused = false }: { start?: string; startsFocused?: boolean }) => {
  const [text, setText] = useState(start)
  const [isFocused, setIsFocused] = useState(startsFocused)
  return (
    <View>
      <TextArea
        label="Popište problém"
        maxLength={100}
        text={text}
        onChangeText={setText}
        focused={isFocused}
        onFocused={() => setIsFocused(true)}
      />
    </View>
  )
}

const SPORTS: Record<string, SelectboxOption> = {
  Football: { label: 'Football' },
  Baseball: { label: 'Baseball' },
  Hockey: { label: 'Hockey' },
}
const LISTED_SPORTS = Object.fromEntries(
  Object.values(SPORTS).map((sport, index) => [index, { ...sport, LeftIcon: IconMapPin }]),
)

type BoxesProps = Partial<Pick<SelectboxProps, 'disabled' | 'errorText'>> & { value?: string; areAllFocused?: boolean }

const Boxes = ({ value = '', areAllFocused = false, ...props }: BoxesProps) => {
  const [values, setValues] = useState<Record<number, string>>({ 1: value, 2: value })
  const [focusedNumber, setFocusedNumber] = useState(NONE)
  return (
    <View>
      {[SPORTS, LISTED_SPORTS].map((sports, index) => {
        const number = index + 1
        return (
          <Selectbox
            key={number}
            label="Label"
            items={sports}
            value={values[number]}
            onValueChange={(chosen) => setValues({ ...values, [number]: chosen })}
            focused={areAllFocused || focusedNumber === number}
            onFocused={areAllFocused ? noop : () => setFocusedNumber(number)}
            {...props}
          />
        )
      })}
    </View>
  )
}

const SPORT_ROWS = [
  { id: '1', title: 'Basket' },
  { id: '2', title: 'Fotbal' },
]

const Delivery = ({ name, time, color }: { name: string; time: string; color?: string }) => (
  <View>
    <Typography>{name}</Typography>
    <Typography caption>
      {'89 Kč, '}
      <Typography caption color={color}>
        {time}
      </Typography>
    </Typography>
  </View>
)

const Switch = () => {
  const [isOn, setIsOn] = useState(false)
  return (
    <View>
      <Toggle value={isOn} onValueChange={() => setIsOn(!isOn)} label="Upozornění" />
    </View>
  )
}

const reportTyping = () => Popup.show('typing')

export const controlStories: StoryGroup[] = [
  {
    title: 'Button',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      normal: createButtons('NORMAL'),
      disabled: createButtons('DISABLED'),
      success: createButtons('SUCCESS'),
      loading: createButtons('LOADING'),
      pressed: createButtons('PRESSED'),
    },
  },
  {
    title: 'Controls',
    frame: CatalogueCenterView,
    stories: {
      CheckBox: () => (
        <View>
          <CheckBox label="Bez zaškrtnutí" onPress={action('onPress')} />
          <CheckBox label="Zaškrtnuté" checked onPress={action('onPress')} />
        </View>
      ),
      Radio: () => (
        <View>
          <CheckBox label="Nevybrané" isRadio onPress={action('onPress')} />
          <CheckBox label="Vybrané" isRadio checked onPress={action('onPress')} />
        </View>
      ),
      Stepper: () => <Stepper value={125} plus={action('plus')} minus={action('minus')} />,
    },
  },
  { title: 'Toggle', frame: CatalogueCenterView, stories: { default: Switch } },
  {
    title: 'TextInput',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      empty: () => <Fields />,
      active: () => <Fields areAllFocused />,
      filled: () => <Fields text={USER} />,
      disabled: () => <Fields text={USER} enabled="disabled" />,
      error: () => <Fields text={USER} errorText="Error text" />,
      password: Password,
    },
  },
  {
    title: 'TextArea',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      empty: () => <Problem />,
      filled: () => <Problem start="Sample text" />,
      active: () => <Problem start="Sample text" startsFocused />,
    },
  },
  {
    title: 'TextMultilineInput',
    frame: CatalogueView,
    stories: {
      default: () => (
        <TextMultilineInput icon={IconDocs} textColor={colors.blue} title="Book placeholder" setInputs={noop} />
      ),
    },
  },
  {
    title: 'DebouncedSearchInput',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <DebouncedSearchInput
          debounceMs={500}
          placeholder="search"
          withMargin
          defaultValue="default value"
          onSearchChange={() => Popup.show('Show some text.')}
        />
      ),
      'without default value': () => (
        <DebouncedSearchInput
          debounceMs={500}
          placeholder="search"
          withMargin
          onSearchChange={() => Popup.show('Show some text.')}
        />
      ),
    },
  },
  {
    title: 'MinMaxInput',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Wide>
          <MinMaxInput min={1} max={1000} suffix=" GB" />
        </Wide>
      ),
      'without custom suffix': () => (
        <Wide>
          <MinMaxInput min={1} max={1000} />
        </Wide>
      ),
    },
  },
  {
    title: 'SimpleNumberInput',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <SimpleNumberInput suffix=" Kč" defaultValue="500" keyboardType="number-pad" onChangeText={reportTyping} />
      ),
      'without suffix': () => (
        <SimpleNumberInput defaultValue="500" keyboardType="number-pad" onChangeText={reportTyping} />
      ),
      'without default value': () => (
        <SimpleNumberInput suffix=" Kč" keyboardType="number-pad" onChangeText={reportTyping} />
      ),
    },
  },
  {
    title: 'Slider',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Slider min={1} max={1000} values={[1, 1000]} onValuesChange={() => Popup.show('Value changed.')} />
      ),
    },
  },
  {
    title: 'Selectbox',
    frame: CatalogueView,
    style: stretched,
    stories: {
      empty: () => <Boxes />,
      active: () => <Boxes value="Option 1" areAllFocused />,
      filled: () => <Boxes value="Option 1" />,
      disabled: () => <Boxes value="Option 1" disabled />,
      error: () => <Boxes value="Option 1" errorText="Error text" />,
    },
  },
  {
    title: 'SelectBoxItem',
    frame: CatalogueView,
    stories: {
      normal: () => <SelectBoxItem items={SPORT_ROWS} onChange={noop} />,
      styled: () => <SelectBoxItem items={SPORT_ROWS} onChange={noop} style={styles.styled} />,
      'with icons': () => (
        <SelectBoxItem
          items={[
            { id: '1', title: 'Uloženka', Icon: IconUlozenkaCircle },
            { id: '2', title: 'Česká pošta - Do ruky', Icon: IconTruck },
          ]}
          onChange={noop}
        />
      ),
      'with children': () => (
        <SelectBoxItem
          items={[
            { id: '1', Icon: IconUlozenkaCircle, children: <Delivery name="Uloženka" time="Čtvrtek 24.12" /> },
            {
              id: '2',
              Icon: IconTruck,
              children: <Delivery name="Kurýr po Praze" time="Dnes" color={colors.green} />,
            },
          ]}
          onChange={noop}
        />
      ),
    },
  },
  {
    title: 'MultipleTap',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <MultipleTap onPress={() => Popup.show('Tapped.')}>
          <Typography> Tap me 2 times!</Typography>
        </MultipleTap>
      ),
    },
  },
]

const styles = StyleSheet.create({
  styled: { borderWidth: 3, borderColor: colors.red, backgroundColor: colors.blue },
})
