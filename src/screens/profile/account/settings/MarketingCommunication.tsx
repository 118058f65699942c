import { Typography } from '@/components/texts/Typography'
import { SettingsBox } from './SettingsBox'

type MarketingCommunicationProps = {
  userEmail?: string | null
  userTelephone?: string | null
  emailChecked: boolean
  smsOffersChecked: boolean
  questionnairesChecked: boolean
  plimMagazineChecked: boolean
  toggleEmailCheck: () => void
  toggleSmsOffersCheck: () => void
  toggleQuestionnairesCheck: () => void
  togglePlimMagazineCheck: () => void
}

/** What the customer wants to be sent, and where to. */
export const MarketingCommunication = ({ userEmail, userTelephone, ...props }: MarketingCommunicationProps) => (
  <SettingsBox
    intro={
      // Room for two lines, also before the address is known.
      <Typography style={{ minHeight: 40 }}>
        Nastavení pro <Typography semibold>{userEmail}</Typography> a <Typography semibold>{userTelephone}</Typography>
      </Typography>
    }
    consents={[
      { label: 'E-mailové nabídky', checked: props.emailChecked, toggle: props.toggleEmailCheck },
      { label: 'SMS nabídky', checked: props.smsOffersChecked, toggle: props.toggleSmsOffersCheck },
      { label: 'Dotazníky', checked: props.questionnairesChecked, toggle: props.toggleQuestionnairesCheck },
      {
        label: 'Odběr novinek z Plim magazínu',
        checked: props.plimMagazineChecked,
        toggle: props.togglePlimMagazineCheck,
      },
    ]}
  />
)
