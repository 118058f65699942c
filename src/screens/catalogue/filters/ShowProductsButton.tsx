import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { sizes } from '@/theme/tokens'

/** Stands below every list of filters. */
export const ShowProductsButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.box}>
    <Button onPress={onPress}>Zobrazit</Button>
  </View>
)

const styles = StyleSheet.create({
  box: { margin: sizes.screenHorizontalPadding, marginTop: sizes.screenHorizontalPadding / 2 },
})
