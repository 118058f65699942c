import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DeliveryAddressRecord } from '@/api/records/address'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { useAddressAction } from '@/data/AddressProvider'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getCountryName } from './countries'

export const DeliveryAddressContent = ({ addresses }: { addresses: DeliveryAddressRecord[] }) => {
  const navigation = useNavigation()
  const themeColors = useColors()
  const { removeDelAddress } = useAddressAction()
  const confirmation = useModal()
  const [removedId, setRemovedId] = useState('')

  const askAboutRemoving = (id: string) => {
    setRemovedId(id)
    confirmation.open()
  }
  const confirmRemoving = () => {
    // While the dialog fades away it can still be pressed.
    if (confirmation.isVisible) void removeDelAddress([removedId])
    confirmation.close()
  }

  return (
    <>
      {addresses.map((address) => (
        <View key={address.id} style={[styles.row, { borderColor: themeColors['border-tertiary'] }]}>
          <Typography>{address.addressee}</Typography>
          <Typography caption>{address.street}</Typography>
          <Typography caption>{[address.zipCode, address.city].filter(Boolean).join(', ')}</Typography>
          <Typography caption>{getCountryName(address.countryId)}</Typography>
          {address.telephone ? <Typography caption>{address.telephone}</Typography> : null}
          <View style={styles.buttons}>
            <Button
              status={ButtonStatus.OUTLINED}
              aria-label={`Upravit: ${address.addressee}, ${address.street}`}
              onPress={() => navigation.navigate('UpdateDeliveryAddress', { address })}
              style={styles.button}
            >
              Upravit
            </Button>
            <Button
              status={ButtonStatus.OUTLINED}
              aria-label={`Smazat: ${address.addressee}, ${address.street}`}
              onPress={() => askAboutRemoving(address.id)}
              style={styles.button}
            >
              Smazat
            </Button>
          </View>
        </View>
      ))}
      <Button onPress={() => navigation.navigate('AddDeliveryAddress')} style={styles.add}>
        Přidat
      </Button>
      <Modal isVisible={confirmation.isVisible} close={confirmation.close} title="Jste si jistý?">
        <Typography>Kliknutím na tlačítko smazat dojde k trvalému odstranění adresy.</Typography>
        <Button status={ButtonStatus.OUTLINED} onPress={confirmation.close} style={styles.back}>
          Zpět
        </Button>
        <Button onPress={confirmRemoving} style={styles.remove}>
          Smazat
        </Button>
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, paddingBottom: gap.gap16, marginBottom: gap.gap16 },
  buttons: { flexDirection: 'row', gap: gap.gap12, marginTop: gap.gap12 },
  button: { width: 110 },
  add: { marginTop: gap.gap8 },
  back: { marginTop: gap.gap16 },
  remove: { marginTop: gap.gap12 },
})
