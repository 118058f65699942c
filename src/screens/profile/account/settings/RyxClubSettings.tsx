import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Spacer } from '@/components/layout/Spacer'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { SettingsBox } from './SettingsBox'

type RyxClubSettingsProps = {
  ryxClubMemberChecked: boolean
  sendRyxClubInfoChecked: boolean
  /**
   * Joins or leaves the club, and gets its news or not. Names the wanted state, because the customer may have joined or
   * left elsewhere meanwhile.
   */
  toggleRyxClubMemberCheck: (isMember: boolean) => void
  toggleSendRyxClubInfoCheck: () => void
}

/** Membership of the club. Leaving it costs the customer something, so a dialog asks first. */
export const RyxClubSettings = ({
  ryxClubMemberChecked,
  sendRyxClubInfoChecked,
  toggleRyxClubMemberCheck,
  toggleSendRyxClubInfoCheck,
}: RyxClubSettingsProps) => {
  const dialog = useModal()

  const leave = () => {
    dialog.close()
    toggleRyxClubMemberCheck(false)
  }

  return (
    <View>
      <SettingsBox
        consents={[
          {
            label: 'Chci být členem RYX.Klubu',
            checked: ryxClubMemberChecked,
            toggle: ryxClubMemberChecked ? dialog.open : () => toggleRyxClubMemberCheck(true),
          },
          {
            label: 'Chci dostávat informace o novinkách a speciálních akcích RYX.Klubu',
            checked: sendRyxClubInfoChecked,
            toggle: toggleSendRyxClubInfoCheck,
            disabled: !ryxClubMemberChecked,
          },
        ]}
      />
      <Modal isVisible={dialog.isVisible} close={dialog.close} title="RYX.Klub">
        <Typography>
          Odhlášením z RYX.klubu už nebudete získávat body za nákup. Přijdete o možnost koupit výhodněji některé zboží,
          získat dopravu zdarma nebo například vyhrát zajímavé ceny.
        </Typography>
        <Spacer height={gap.gap16} />
        <Button status="OUTLINED" onPress={leave}>
          Odhlásit z RYX.klubu
        </Button>
        <Spacer height={gap.gap12} />
        <Button onPress={dialog.close}>Zůstat v RYX.Klubu</Button>
      </Modal>
    </View>
  )
}
