import { StyleSheet, View } from 'react-native'
import type { ContactlessPickupState } from '@/api/records/order'
import { Button, type ButtonVariant } from '@/components/buttons/Button'
import { Modal } from '@/components/notices/Modal'
import { LateAnimation } from '@/components/pictures/LateAnimation'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { contactlessStyles } from './contactlessStyles'

type ContactlessPickupModalProps = {
  isVisible: boolean
  close: () => void
  onPress: () => void
  state: ContactlessPickupState
  pin?: string | null
  contactlessButtonVariant: ButtonVariant
}

/** Offers to have the order brought to the counter, and tells how far that has got. */
export const ContactlessPickupModal = ({
  isVisible,
  close,
  onPress,
  state,
  pin,
  contactlessButtonVariant,
}: ContactlessPickupModalProps) => {
  const table = useColors()

  return (
    <Modal title="Vyzvednutí objednávky" isVisible={isVisible} close={close} oneLineTitle={false}>
      <View style={styles.animation}>
        <LateAnimation source={require('../../../../assets/animations/pickup.json')} style={styles.fill} />
      </View>
      {state === 'FOR_PICKUP' && (
        <>
          <Typography center marginBottom={gap.gap16}>
            Vaše objednávka bude připravena <Typography bold>přibližně do 10 minut. </Typography>
            Jakmile to bude, dáme Vám vědět. Pokud si objednávku nestihnete vyzvednout, nevadí, odložíme ji na příště.
          </Typography>
          <Typography center bold marginBottom={gap.gap16}>
            Přejete si objednávku nyní vyzvednout?
          </Typography>
          <Button variant={contactlessButtonVariant} enabledSuccessPressed={false} onPress={onPress}>
            Vyzvednout objednávku
          </Button>
        </>
      )}
      {state === 'PREPARING' && (
        <Typography center>
          Objednávku připravujeme k výdeji. <Typography bold>Počkejte přibližně 4 minuty. </Typography>
        </Typography>
      )}
      {state === 'READY' && (
        <View style={[contactlessStyles.box, contactlessStyles.ready]}>
          <Typography center bold color={contactlessStyles.readyText.color}>
            Převezměte si svoji objednávku
          </Typography>
          <Typography center bold color={contactlessStyles.onReady.color} marginTop={gap.gap8}>
            Pojďte si pro zboží k přepážce
          </Typography>
        </View>
      )}
      {state !== 'FOR_PICKUP' && !!pin && (
        <Typography center bold header marginTop={gap.gap16} color={table['text-order-pin']}>
          PIN {pin}
        </Typography>
      )}
    </Modal>
  )
}

const styles = StyleSheet.create({
  animation: { alignSelf: 'center', width: 120, height: 120, marginBottom: gap.gap16 },
  fill: { flex: 1 },
})
