import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { Spacer } from '@/components/layout/Spacer'
import { ListItem, RIGHT_ARROW_ICON } from '@/components/lists/ListItem'
import { Typography } from '@/components/texts/Typography'
import { useAddressAction, useAddressState } from '@/data/AddressProvider'
import { useUserData } from '@/data/userData'

/** The content of the dialog in which a customer chooses where the order goes. `deactivate` closes the dialog. */
export const AddressModal = ({ deactivate }: { deactivate: () => void }) => {
  const navigation = useNavigation()
  const { orderAddresses, activeOrderAddress } = useAddressState()
  const { toggleActiveOrderAddress } = useAddressAction()
  const { data: user } = useUserData()

  const choose = (id: string) => {
    toggleActiveOrderAddress(id)
    deactivate()
  }
  const openNewAddress = () => {
    deactivate()
    navigation.navigate('RootBasketAddress', { variant: user ? 'NEXT' : 'TEMPORARY' })
  }

  return (
    <>
      <View role="radiogroup">
        {orderAddresses.map(({ id, addressee, street, zipCode, city, telephone }) => (
          <ListItem
            key={id}
            bordered
            withLeftMargin={false}
            withHorizontalPadding
            withVerticalPadding
            withMarginBottom
            icon={{ type: 'radio', checked: id === activeOrderAddress?.id, label: addressee }}
            onPress={() => choose(id)}
          >
            <View style={styles.address}>
              <Typography bold>{addressee}</Typography>
              <Typography caption>{street}</Typography>
              <Typography caption>{[zipCode, city].filter(Boolean).join(', ')}</Typography>
              {telephone ? <Typography caption>{telephone}</Typography> : null}
            </View>
          </ListItem>
        ))}
      </View>
      <ListItem withLeftMargin={false} withVerticalPadding icon={RIGHT_ARROW_ICON} onPress={openNewAddress}>
        <Typography bold style={styles.address}>
          Přidat novou adresu
        </Typography>
      </ListItem>
      <Spacer height={30} />
    </>
  )
}

const styles = StyleSheet.create({ address: { flex: 1 } })
