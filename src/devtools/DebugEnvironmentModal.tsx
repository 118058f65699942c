import { useState } from 'react'
import { Button } from '@/components/buttons/Button'
import { TextInput } from '@/components/inputs/TextInput'
import { Modal } from '@/components/notices/Modal'
import { EnvType } from '@/core/environments'
import { useEnvironmentType, useEnvironmentUrl } from '@/state/session/environmentHooks'

type DebugEnvironmentModalProps = {
  isOpen: boolean
  close: () => void
  setEnvironment: (type: EnvType, url: string) => void
}

/** Takes the address of a server of one's own as it is typed. */
export const DebugEnvironmentModal = ({ isOpen, close, setEnvironment }: DebugEnvironmentModalProps) => {
  const storedUrl = useEnvironmentUrl()
  const isDebug = useEnvironmentType() === EnvType.DEBUG
  const [url, setUrl] = useState(isDebug ? storedUrl : '')

  const save = () => {
    setEnvironment(EnvType.DEBUG, url)
    close()
  }

  return (
    <Modal isVisible={isOpen} close={close}>
      <TextInput
        label="Server url"
        text={url}
        onChangeText={setUrl}
        focused
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
      />
      <Button onPress={save}>Uložit</Button>
    </Modal>
  )
}
