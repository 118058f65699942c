import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconCheck } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const STORNO_TITLE = 'Objednávka byla stornována'

/** Every other piece is written bold. A parcel that has already left arrives although its order is cancelled. */
const getPieces = (cancellable?: string) =>
  cancellable === 'DO_NOT_TAKE_OVER'
    ? ['Již jsme ji předali ', 'přepravci', ', proto zásilku ', 'nepřebírejte.']
    : ['Vaši objednávku jsme v pořádku stornovali.']

export const getStornoText = (cancellable: string) => getPieces(cancellable).join('')

type StornoSuccessModalContentProps = { cancellable?: string; close: () => void }

export const StornoSuccessModalContent = ({ cancellable, close }: StornoSuccessModalContentProps) => {
  const themeColors = useColors()

  return (
    <>
      <View style={[styles.sign, { backgroundColor: themeColors['background-success-icon'] }]}>
        <IconCheck size={20} color={themeColors['icon-success-cancel-order']} />
      </View>
      <Typography center marginBottom={gap.gap24}>
        {getPieces(cancellable).map((piece, index) => (
          <Typography key={piece} bold={index % 2 === 1}>
            {piece}
          </Typography>
        ))}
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
