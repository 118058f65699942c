import type { ComponentType } from 'react'
import Svg, { Rect, Text } from 'react-native-svg'
import {
  IconCard,
  IconCash,
  IconCashOnDelivery,
  IconExpress,
  IconPost,
  type IconProps,
  IconStore,
  IconTransfer,
  IconTruck,
} from '@/components/icons/icons'
import { hasString } from '@/core/texts'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'
import { PAY, SHIPPING } from '@/state/delivery/shipping'
import { colors, fonts } from '@/theme/tokens'

type Icon = ComponentType<IconProps>

/** A neutral mark: the signs of other companies are theirs. */
const Letters = ({ size = 24, color = colors.navy, text }: IconProps & { text: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Rect x={1} y={4} width={22} height={16} rx={4} fill="none" stroke={color} strokeWidth={1.5} />
    <Text x={12} y={15.5} fill={color} fontFamily={fonts.Bold} fontSize={text.length > 3 ? 7 : 9} textAnchor="middle">
      {text}
    </Text>
  </Svg>
)

const IconWeDo = (icon: IconProps) => <Letters {...icon} text="WE" />
const IconPpl = (icon: IconProps) => <Letters {...icon} text="PPL" />
const IconDpd = (icon: IconProps) => <Letters {...icon} text="DPD" />
const IconUlozenka = (icon: IconProps) => <Letters {...icon} text="U" />
const IconMall = (icon: IconProps) => <Letters {...icon} text="M" />
const IconZasilkovna = (icon: IconProps) => <Letters {...icon} text="Z" />
const IconTopTrans = (icon: IconProps) => <Letters {...icon} text="TT" />

const IconGooglePay = (icon: IconProps) => <Letters {...icon} text="GP" />
const IconApplePay = (icon: IconProps) => <Letters {...icon} text="AP" />
const IconMoneta = (icon: IconProps) => <Letters {...icon} text="MB" />
const IconSberbank = (icon: IconProps) => <Letters {...icon} text="SB" />
const IconFio = (icon: IconProps) => <Letters {...icon} text="FIO" />
const IconUnicredit = (icon: IconProps) => <Letters {...icon} text="UC" />
const IconCsob = (icon: IconProps) => <Letters {...icon} text="ČSOB" />
const IconKb = (icon: IconProps) => <Letters {...icon} text="KB" />
const IconMbank = (icon: IconProps) => <Letters {...icon} text="mB" />
const IconPostBank = (icon: IconProps) => <Letters {...icon} text="PS" />
const IconCeskaSporitelna = (icon: IconProps) => <Letters {...icon} text="ČS" />
const IconGrenke = (icon: IconProps) => <Letters {...icon} text="GR" />
const IconHomeCredit = (icon: IconProps) => <Letters {...icon} text="HC" />
const IconMallPay = (icon: IconProps) => <Letters {...icon} text="MP" />

const DELIVERY_ICONS: Partial<Record<string, Icon>> = {
  [SHIPPING.POST.id]: IconPost,
  [SHIPPING.POST.altId]: IconPost,
  [SHIPPING.PPL.id]: IconPpl,
  [SHIPPING.COURIER.id]: IconTruck,
  [SHIPPING.WE_DO.id]: IconWeDo,
  [SHIPPING.COURIER_EXPRESS.id]: IconExpress,
  [SHIPPING.TOP_TRANS.id]: IconTopTrans,
}

const PAYMENT_ICONS: Partial<Record<string, Icon>> = {
  [PAY.cashDelivery.id]: IconCashOnDelivery,
  [PAY.byTransfer.id]: IconTransfer,
  [PAY.creditCard.id]: IconCard,
}

const PICKUP_POINT_ICONS = {
  RYX: IconStore,
  ULOZENKA: IconUlozenka,
  WEDOBOX: IconWeDo,
  ZASILKOVNA: IconZasilkovna,
} satisfies Record<string, Icon>

/** The first row with a word that the name contains wins, so the order counts. */
type Words = [words: string[], icon: Icon][]

const DELIVERY_WORDS: Words = [
  [['pošta', 'poštou', 'poštu'], IconPost],
  [['kurýr'], IconTruck],
  [['wedo', 'we|do'], IconWeDo],
  [['ppl'], IconPpl],
  [['dpd'], IconDpd],
  [['uloženka'], IconUlozenka],
  [['mall'], IconMall],
  [['zásilkovna'], IconZasilkovna],
]

const PAYMENT_WORDS: Words = [
  [['google'], IconGooglePay],
  [['kartou', 'karta', 'karty'], IconCard],
  [['dobírkou', 'dobírka'], IconCashOnDelivery],
  [['zálohou', 'převodem'], IconTransfer],
  [['moneta'], IconMoneta],
  [['sberbank'], IconSberbank],
  [['fio'], IconFio],
  [['unicredit'], IconUnicredit],
  [['apple'], IconApplePay],
  [['československá obchodní banka'], IconCsob],
  [['mojeplatba'], IconKb],
  [['mpeníze'], IconMbank],
  [['era', 'poštovní spořitelna'], IconPostBank],
  [['při vyzvednutí'], IconCash],
  [['platba 24'], IconCeskaSporitelna],
  [['grenke'], IconGrenke],
  [['home credit'], IconHomeCredit],
  [['mall'], IconMallPay],
]

const findByName = (rows: Words, name?: string | null) =>
  name ? rows.find(([words]) => words.some((word) => hasString(name, word)))?.[1] : undefined

export const getDeliverySvgByName = (name?: string | null): Icon => {
  const icon = findByName(DELIVERY_WORDS, name) ?? IconStore
  return icon === IconTruck && name && hasString(name, 'expres') ? IconExpress : icon
}

export const getPaymentSvgByName = (name?: string | null): Icon => findByName(PAYMENT_WORDS, name) ?? IconCash

/** An order has only the name of its delivery, no id. */
export const getDeliverySvg = (id?: string | null, name?: string | null) =>
  DELIVERY_ICONS[id ?? ''] ?? getDeliverySvgByName(name)

export const getPaymentSvg = (id?: string | null, name?: string | null) =>
  PAYMENT_ICONS[id ?? ''] ?? getPaymentSvgByName(name)

export const getDeliveryIcon = (delivery: SelectedDelivery): Icon => {
  switch (delivery.kind) {
    case 'delivery':
      return getDeliverySvg(String(delivery.data.id), delivery.data.name)
    case 'pickupPoint':
      // A network that joins after this version was built is no reason to lose the whole checkout.
      return PICKUP_POINT_ICONS[delivery.data.type] ?? IconStore
    case 'postOffice':
      return IconPost
  }
}
