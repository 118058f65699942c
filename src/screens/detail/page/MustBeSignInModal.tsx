import { useNavigation } from '@react-navigation/native'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { createCtx } from '@/core/createCtx'
import type { SignInNavigationParams } from '@/navigation/routes'
import { gap, sizes } from '@/theme/tokens'

type SignInModal = { isModalVisible: boolean; open: () => void; close: () => void }

const [useMustBeSignInModal, Provider] = createCtx<SignInModal>()

export { useMustBeSignInModal }

export const MustBeSignInModalProvider = ({ children }: PropsWithChildren) => {
  const { isVisible: isModalVisible, open, close } = useModal()
  return <Provider value={{ isModalVisible, open, close }}>{children}</Provider>
}

/** Asks a guest to sign in or to register, and leads back to the product. */
export const MemoMustBeSignInModal = ({ id }: { id: string }) => {
  const { navigate } = useNavigation()
  const { isModalVisible, close } = useMustBeSignInModal()

  const leave = (route: 'RootSignIn' | 'RootSignUp') => () => {
    const target: SignInNavigationParams = { finalAddress: 'RootProductDetail', params: { item: { id } } }
    navigate(route, target)
    close()
  }

  return (
    <Modal
      isVisible={isModalVisible}
      close={close}
      title="Pouze pro přihlášené uživatele"
      oneLineTitle={false}
      scrollableZeroPadding
    >
      <View style={styles.content}>
        <Typography caption marginBottom={20}>
          Pro tuto akci musíte být přihlášení. Nemáte ještě účet? Registrujte se.
        </Typography>
        <Button onPress={leave('RootSignIn')}>Přihlásit se</Button>
        <Button status="SECONDARY" onPress={leave('RootSignUp')} style={styles.second}>
          Registrovat se
        </Button>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  content: { margin: sizes.screenHorizontalPadding },
  second: { marginTop: gap.gap12 },
})
