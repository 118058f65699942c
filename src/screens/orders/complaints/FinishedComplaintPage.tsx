import type { ScreenProps } from '@/navigation/routes'
import { FinishedForm } from '../FinishedForm'

const STEPS = [
  'Veškeré informace o dalším postupu naleznete ve vašem e-mailu.',
  'Zboží odneste na některou z našich poboček, kromě Uloženek a MALL Boxů.',
  'Reklamace v hodnotě do 1000 Kč vyřešíme okamžitě. Ostatní budou vyřízeny do 30 dnů.',
  'Vyřízenou reklamaci odešleme zpět na vámi vybrané místo. Dopravu platíme my.',
]

export const COMPLAINT_FILED = 'Reklamace byla úspěšně založena.'

export const FinishedComplaint = ({ onPress }: { onPress: () => void }) => (
  <FinishedForm title={COMPLAINT_FILED} steps={STEPS} onPress={onPress} />
)

export const FinishedComplaintPage = ({ navigation }: ScreenProps<'FinishedComplaint'>) => (
  <FinishedComplaint onPress={() => navigation.navigate('ComplaintList')} />
)
