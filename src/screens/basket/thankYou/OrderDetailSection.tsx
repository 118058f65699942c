import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'

type OrderDetailSectionProps = { orderNumber?: string; onGoOrderDetailPress: () => void }

/** Only a customer with an account has a page of the order. */
export const OrderDetailSection = ({ orderNumber, onGoOrderDetailPress }: OrderDetailSectionProps) => {
  const isLoggedIn = useIsLoggedIn()
  if (!orderNumber) {
    return null
  }
  const number = (
    <Typography h3 bold link={isLoggedIn}>
      {orderNumber}
    </Typography>
  )
  return (
    <View style={styles.row}>
      <Typography h3 bold>
        {'Detail objednávky č. '}
      </Typography>
      {isLoggedIn ? (
        <Pressable role="link" hitSlop={12} onPress={onGoOrderDetailPress}>
          {number}
        </Pressable>
      ) : (
        number
      )}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: gap.gap24 } })
