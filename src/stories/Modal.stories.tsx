import type { PropsWithChildren } from 'react'
import { Button } from '@/components/buttons/Button'
import { Modal, type ModalProps, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { noop } from '@/core/presence'
import { fakeApiCall } from '@/core/results'
import { UpgradeModal } from '@/screens/home/UpgradeModal'
import { AddProductsTo } from '@/screens/profile/lists/AddProductsTo'
import type { Stories } from './registry'

const Opened = ({ label, children, ...props }: PropsWithChildren<Partial<ModalProps> & { label: string }>) => {
  const modal = useModal()
  return (
    <>
      <Button onPress={modal.open}>{label}</Button>
      <Modal {...props} {...modal}>
        {children}
        <Button onPress={modal.close}>Rozumím</Button>
      </Modal>
    </>
  )
}

const AddingFromList = () => {
  const modal = useModal()
  return (
    <>
      <Button onPress={modal.open}>Přidat do seznamu</Button>
      <AddProductsTo {...modal} addToList={fakeApiCall} />
    </>
  )
}

const Upgrade = () => {
  const modal = useModal()
  return (
    <>
      <Button onPress={modal.open}>Nabídnout novou verzi</Button>
      <UpgradeModal isModalVisible={modal.isVisible} close={modal.close} handleUpgrade={noop} />
    </>
  )
}

const LONG = 'Zboží si můžete vyzvednout na kterékoli pobočce. '.repeat(40)

export const stories: Stories = {
  short: () => (
    <Opened label="Otevřít krátký" title="Vyprázdnit košík">
      <Typography marginBottom={16}>Opravdu chcete z košíku odebrat všechno zboží?</Typography>
    </Opened>
  ),
  'long, with a title of two lines': () => (
    <Opened label="Otevřít dlouhý" title="Způsob doručení, který se nevejde na jeden řádek" oneLineTitle={false}>
      <Typography marginBottom={16}>{LONG}</Typography>
    </Opened>
  ),
  'over the whole height': () => (
    <Opened label="Otevřít přes celou výšku" fullscreen>
      <Typography marginBottom={16}>Bez nadpisu</Typography>
    </Opened>
  ),
  'products for a list': () => <AddingFromList />,
  UpgradeModal: () => <Upgrade />,
}
