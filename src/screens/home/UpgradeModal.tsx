import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconUpdateAppVersion } from '@/components/icons/pictures'
import { Modal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'

type UpgradeModalProps = { isModalVisible: boolean; close: () => void; handleUpgrade: () => void }

export const UpgradeModal = ({ isModalVisible, close, handleUpgrade }: UpgradeModalProps) => (
  <Modal isVisible={isModalVisible} close={close}>
    <View style={styles.content}>
      <IconUpdateAppVersion size={165} />
      <Typography bold center header role="heading">
        Aktualizujte si aplikaci
      </Typography>
      <Typography center>
        Nová verze aplikace Ryxshop je právě k dispozici pro stažení. Aktualizujte ji, ať vám neutečou nejnovější
        funkce.
      </Typography>
      <Button onPress={handleUpgrade}>Aktualizovat</Button>
    </View>
  </Modal>
)

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: gap.gap12 } })
