import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { Typography } from '@/components/texts/Typography'
import { useAddressState } from '@/data/AddressProvider'
import type { OrderAddress } from '@/data/orderAddresses'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useIsFinishingOrder } from '../sending/finishing'
import { ChoiceRow, Section } from './Section'

type AddressProps = { activateAddressModal: () => void }

const ChosenAddress = ({ address, activateAddressModal }: AddressProps & { address: OrderAddress }) => {
  const linkColor = useColors()['text-box-secondary-link']
  const isFinishing = useIsFinishingOrder()
  const { addressee, street, zipCode, city } = address
  return (
    <>
      <View style={styles.addressee}>
        <Typography subtitle style={styles.name}>
          {addressee}
        </Typography>
        <Pressable
          role="button"
          aria-label="Upravit adresu"
          disabled={isFinishing}
          hitSlop={12}
          onPress={activateAddressModal}
          style={isFinishing && styles.resting}
          testID="testIDEditOrderAddress"
        >
          <Typography color={linkColor}>Upravit</Typography>
        </Pressable>
      </View>
      {[street, zipCode, city].map(
        (line) =>
          line && (
            <Typography key={line} subtitle>
              {line}
            </Typography>
          ),
      )}
    </>
  )
}

/** Nothing for a guest without an address: the buttons at the bottom of the page let him sign in or enter one. */
export const Address = ({ activateAddressModal }: AddressProps) => {
  const { activeOrderAddress, isMutatingUserAddress, isActiveAddressLost, readCustomerAgain } = useAddressState()
  const isLoggedIn = useIsLoggedIn()

  if (!isMutatingUserAddress && !activeOrderAddress && !isLoggedIn) {
    return null
  }
  return (
    <Section title="Fakturační adresa">
      {readCustomerAgain ? (
        <>
          <Typography marginBottom={gap.gap12}>Vaše údaje se nepodařilo načíst.</Typography>
          <Button status="OUTLINED" onPress={readCustomerAgain}>
            {TRY_AGAIN}
          </Button>
        </>
      ) : isMutatingUserAddress ? (
        <ActivityIndicator size="small" color={colors.red} style={styles.awaited} />
      ) : activeOrderAddress ? (
        <ChosenAddress address={activeOrderAddress} activateAddressModal={activateAddressModal} />
      ) : (
        <ChoiceRow onPress={activateAddressModal}>
          <Typography>
            {isActiveAddressLost ? 'Zvolená adresa už neexistuje. Vyberte prosím jinou.' : 'Přidat novou adresu'}
          </Typography>
        </ChoiceRow>
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  // As high as the address.
  awaited: { height: 88 },
  resting: { opacity: 0.5 },
  addressee: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline' },
  name: { flex: 1, marginRight: gap.gap12 },
})
