import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconCheck } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type StornoSuccessModalContentProps = { cancellable: string; close: () => void }

/** A parcel that the carrier already has comes all the same. */
export const StornoSuccessModalContent = ({ cancellable, close }: StornoSuccessModalContentProps) => {
  const themeColors = useColors()

  return (
    <>
      <View style={[styles.sign, { backgroundColor: themeColors['background-success-icon'] }]}>
        <IconCheck size={20} color={themeColors['icon-success-cancel-order']} />
      </View>
      <Typography center marginBottom={gap.gap24}>
        {cancellable === 'DO_NOT_TAKE_OVER' ? (
          <>
            Již jsme ji předali <Typography bold>přepravci</Typography>, proto zásilku{' '}
            <Typography bold>nepřebírejte.</Typography>
          </>
        ) : (
          'Vaši objednávku jsme v pořádku stornovali.'
        )}
      </Typography>
      <Button onPress={close}>Rozumím</Button>
    </>
  )
}

const styles = StyleSheet.create({
  sign: {
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: gap.gap16,
  },
})
