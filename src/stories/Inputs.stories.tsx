import { useState } from 'react'
import { View } from 'react-native'
import { IconMinusCircle, IconPlusCircle, IconSearch } from '@/components/icons/icons'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { MinMaxInput } from '@/components/inputs/MinMaxInput'
import { Selectbox } from '@/components/inputs/Selectbox'
import { SimpleNumberInput } from '@/components/inputs/SimpleNumberInput'
import { Slider } from '@/components/inputs/Slider'
import { TextArea, TextInput, type TextInputProps } from '@/components/inputs/TextInput'
import { TextMultilineInput } from '@/components/inputs/TextMultilineInput'
import { noop } from '@/core/presence'
import { colors, gap } from '@/theme/tokens'
import type { Stories } from './registry'

const Field = ({ text: startingText = '', ...props }: TextInputProps) => {
  const [text, setText] = useState(startingText)
  const [isFocused, setIsFocused] = useState(false)
  return (
    <TextInput
      text={text}
      onChangeText={setText}
      focused={isFocused}
      onFocused={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      {...props}
    />
  )
}

const Area = ({ text: startingText = '', errorText }: { text?: string; errorText?: string }) => {
  const [text, setText] = useState(startingText)
  const [isFocused, setIsFocused] = useState(false)
  return (
    <TextArea
      label="Popište problém"
      maxLength={100}
      text={text}
      onChangeText={setText}
      focused={isFocused}
      onFocused={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      errorText={errorText}
      errorVisibleText={errorText}
    />
  )
}

const PriceRange = () => {
  const [[lower, upper], setRange] = useState<[number, number]>([1200, 18000])
  const settle = (text: string, fallback: number) => String(Number(text) || fallback)
  return (
    <View>
      <MinMaxInput
        min={lower}
        max={upper}
        onMinChange={(text) => setRange([Number(text), upper])}
        onMaxChange={(text) => setRange([lower, Number(text)])}
        formatMinValueExternal={(text) => settle(text, lower)}
        formatMaxValueExternal={(text) => settle(text, upper)}
      />
      <Slider min={0} max={25000} values={[lower, upper]} onValuesChange={setRange} />
    </View>
  )
}

const CountrySelect = ({ disabled, errorText }: { disabled?: boolean; errorText?: string }) => {
  const [country, setCountry] = useState('0')
  return (
    <Selectbox
      label="Stát"
      items={{ 0: { label: 'Česká republika' }, 35: { label: 'Slovensko' }, 40: { label: 'Polsko' } }}
      value={country}
      onValueChange={setCountry}
      onFocused={noop}
      disabled={disabled}
      errorText={errorText}
    />
  )
}

export const stories: Stories = {
  'text fields': () => (
    <View>
      <Field label="Jméno" />
      <Field label="Jméno" text="Žofie Nováková" />
      <Field label="Příjmení" focused autoFocus={false} text="Nováková" />
      <Field label="E-mail" text="zofie(at)example.cz" errorText="Zadejte e-mail ve tvaru jmeno@domena.cz" />
      <Field label="Telefon" helpText="Pro kurýra" keyboardType="phone-pad" />
      <Field label="Zákaznické číslo" text="10 254 871" enabled="disabled" />
      <Field label="Heslo" text="tajné heslo" variant="SECURE" />
      <Field label="Hledat město" LeftIcon={IconSearch} />
      <Field label="Hledat město" LeftIcon={IconSearch} text="Rokytnice v Orlických horách a okolí" variant="SECURE" />
    </View>
  ),
  'fields with long texts': () => (
    <View>
      <Field label="Jméno a příjmení osoby oprávněné k převzetí zásilky" />
      <Field
        label="Jméno a příjmení osoby oprávněné k převzetí zásilky"
        text="Maxmiliána Nejedlá-Hruškovcová z Lichtenburka"
        errorText="Jméno může mít nejvýše 40 znaků a obsahovat jen písmena, mezery a spojovník."
      />
      <Field
        label="Telefon"
        helpText="Zavolá vám na něj kurýr, až bude zásilku doručovat, nebo prodejna, až ji připraví."
      />
      <Area text="Nefunguje" errorText="Popište problém podrobněji, ať víme, co si máme k opravě připravit." />
    </View>
  ),
  'text areas': () => (
    <View style={{ gap: gap.gap8 }}>
      <Area />
      <Area text="Po zapnutí bliká kontrolka a přístroj se po chvíli vypne." />
      <Area text="Nefunguje" errorText="Popište problém podrobněji." />
    </View>
  ),
  'lines of a review': () => (
    <View style={{ gap: gap.gap12 }}>
      <TextMultilineInput
        title="Klady (volitelné)"
        icon={IconPlusCircle}
        textColor={colors.green}
        setInputs={noop}
        initialInputs={[
          { id: 'a', value: 'Dlouhá výdrž' },
          { id: 'b', value: 'Tichý chod' },
        ]}
      />
      <TextMultilineInput title="Zápory (volitelné)" icon={IconMinusCircle} textColor={colors.red} setInputs={noop} />
    </View>
  ),
  'search fields': () => (
    <View>
      <DebouncedSearchInput placeholder="Co hledáte?" onSearchChange={noop} autoFocus={false} />
      <DebouncedSearchInput defaultValue="bezdrátová sluchátka" onSearchChange={noop} autoFocus={false} />
      <View style={{ backgroundColor: colors.redDarken2 }}>
        <DebouncedSearchInput placeholder="Hledat v magazínu" onSearchChange={noop} autoFocus={false} isInPlimMag />
      </View>
    </View>
  ),
  'numbers and ranges': () => (
    <View style={{ gap: gap.gap12 }}>
      <SimpleNumberInput
        label="Částka"
        suffix=" Kč"
        defaultValue="12500.5"
        keyboardType="decimal-pad"
        onChangeText={noop}
      />
      <PriceRange />
    </View>
  ),
  selects: () => (
    <View>
      <CountrySelect />
      <CountrySelect errorText="Sem zatím nedoručujeme." />
      <CountrySelect disabled />
    </View>
  ),
}
