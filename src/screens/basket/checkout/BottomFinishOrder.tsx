import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { IconExternal } from '@/components/icons/icons'
import { CheckBoxWithText } from '@/components/inputs/CheckBox'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { isDefined } from '@/core/presence'
import { useAddressState } from '@/data/AddressProvider'
import { useWebConfigData } from '@/data/webConfig'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { useSelectedPayType } from '@/state/delivery/payTypeHooks'
import {
  useHeurekaConsent,
  useMarketingConsent,
  useSetHeurekaConsent,
  useSetMarketingConsent,
} from '@/state/order/consentHooks'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { fonts, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getDeliveryPrice } from '../delivery/delivery'
import { PriceTypography } from '../delivery/PriceTypography'
import { useIsFinishingOrder } from '../sending/finishing'
import { useAppCartPrice } from './useAppCartPrice'

const TERMS_URL = `${BUILD_SETTINGS.hosts.PRODUCTION}/obchodni-podminky/clanek`

type FinishProps = {
  isTimedOut: boolean
  hasLocation: boolean
  hasTelephoneNumber: boolean
  finishOrder: () => void
  activateAddressModal: () => void
}

export const getSendOrderButtonVariant = (
  hasLocation: boolean,
  isChangingAddresses: boolean,
  isFinishing: boolean,
  isTimedOut: boolean,
) => {
  if (isTimedOut || isChangingAddresses || !hasLocation) {
    return ButtonVariant.DISABLED
  }
  return isFinishing ? ButtonVariant.LOADING : ButtonVariant.NORMAL
}

const Terms = () => {
  const themeColors = useColors()
  const { openLink } = useInAppBrowser()
  return (
    <Pressable role="link" onPress={() => void openLink(TERMS_URL)} style={styles.terms}>
      <Typography size={11} center style={styles.termsText}>
        {'Dokončením objednávky souhlasíte s '}
        <Typography size={11} link>
          obchodními podmínkami.
        </Typography>
      </Typography>
      <IconExternal size={12} color={themeColors['text-menuItem']} />
    </Pressable>
  )
}

export const BottomFinishOrderButtons = ({
  isTimedOut,
  hasLocation,
  hasTelephoneNumber,
  finishOrder,
  activateAddressModal,
}: FinishProps) => {
  const navigation = useNavigation()
  const isLoggedIn = useIsLoggedIn()
  const isFinishing = useIsFinishingOrder()
  const { isMutatingUserAddress, isActiveAddressLost } = useAddressState()
  const { data: config } = useWebConfigData()

  if (hasLocation || isMutatingUserAddress) {
    return (
      <>
        {/* The key makes this a new button. Without it, the one that led to the address would turn into this one and
            keep the focus: the next press of Enter would order. */}
        <Button
          key={hasTelephoneNumber ? 'order' : 'complete address'}
          variant={getSendOrderButtonVariant(hasLocation, isMutatingUserAddress, isFinishing, isTimedOut)}
          onPress={hasTelephoneNumber ? finishOrder : () => navigation.navigate('RootBillingAddress')}
          testID="testIDFinishOrder"
        >
          {config?.['basketConfigurationBean.finishOrderButtonText'] || 'Potvrďte nákup'}
        </Button>
        <Terms />
      </>
    )
  }
  if (isLoggedIn) {
    return (
      <Button onPress={activateAddressModal}>{isActiveAddressLost ? 'Vybrat adresu' : 'Přidat novou adresu'}</Button>
    )
  }
  return (
    <>
      <Button status="OUTLINED" onPress={() => navigation.navigate('RootBasketAddress', { variant: 'TEMPORARY' })}>
        Pokračovat bez registrace
      </Button>
      <Button
        onPress={() => navigation.navigate('RootSignIn', { finalAddress: 'RootBasketPayAndPlace' })}
        style={styles.second}
      >
        Přihlásit se nebo registrovat
      </Button>
    </>
  )
}

const Consents = () => {
  const isLoggedIn = useIsLoggedIn()
  const isFinishing = useIsFinishingOrder()
  const hasMarketingConsent = useMarketingConsent()
  const setMarketingConsent = useSetMarketingConsent()
  const hasHeurekaConsent = useHeurekaConsent()
  const setHeurekaConsent = useSetHeurekaConsent()

  return (
    <>
      {!isLoggedIn && (
        <CheckBoxWithText
          checked={hasMarketingConsent}
          disabled={isFinishing}
          toggle={() => setMarketingConsent(!hasMarketingConsent)}
          titleStyle={styles.consent}
          label="Souhlasím se zasláním marketingových materiálů od společnosti Ryxshop s.r.o. na uvedený e-mail."
        />
      )}
      <CheckBoxWithText
        checked={!hasHeurekaConsent}
        disabled={isFinishing}
        toggle={() => setHeurekaConsent(!hasHeurekaConsent)}
        titleStyle={styles.consent}
        label="Nesouhlasím se zasláním dotazníku spokojenosti v rámci programu Heureka - Ověřeno zákazníky."
      />
    </>
  )
}

const PriceLine = ({ label, bold, children }: { label: string; bold?: boolean; children: ReactNode }) => (
  <View style={styles.price}>
    <Typography bold={bold}>{label}</Typography>
    {children}
  </View>
)

/** The price of the order, the consents, and the button that sends it. */
export const BottomFinishOrder = ({ priceInPoints, ...finish }: FinishProps & { priceInPoints?: number }) => {
  const themeColors = useColors()
  const total = useAppCartPrice()
  const delivery = useSelectedDelivery()
  const payType = useSelectedPayType()
  const deliveryPrice = getDeliveryPrice(delivery)
  const paymentPrice = payType?.price ?? 0
  const isChosen = delivery !== null && payType !== null

  return (
    <View
      style={[
        styles.footer,
        { backgroundColor: themeColors['background-primary'], borderColor: themeColors['border-tertiary'] },
      ]}
    >
      {isChosen && finish.hasLocation && <Consents />}
      {isDefined(deliveryPrice) && deliveryPrice >= 0 && (
        <PriceLine label="Doprava:">
          <PriceTypography price={deliveryPrice} />
        </PriceLine>
      )}
      {payType && paymentPrice >= 0 && (
        <PriceLine label="Platba:">
          <PriceTypography price={paymentPrice} />
        </PriceLine>
      )}
      <PriceLine label="Celkem" bold>
        <PriceTypography bold price={total} points={priceInPoints} testID="testIDOrderTotal" />
      </PriceLine>
      {isChosen && (
        <View style={styles.buttons}>
          <BottomFinishOrderButtons {...finish} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12 },
  consent: { fontSize: 12, fontFamily: fonts.Regular, marginVertical: gap.gap4 },
  price: { flexDirection: 'row', justifyContent: 'space-between', marginTop: gap.gap4 },
  buttons: { marginTop: gap.gap12 },
  second: { marginTop: gap.gap8 },
  terms: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: gap.gap4, minHeight: 36 },
  termsText: { flexShrink: 1 },
})
