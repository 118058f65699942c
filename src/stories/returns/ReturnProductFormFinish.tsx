import { Typography } from '@/components/texts/Typography'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { FinishedForm } from '@/screens/orders/FinishedForm'

type ReturnProductFormFinishProps = { formNumber: string; onPress: () => void }

export const ReturnProductFormFinish = ({ formNumber, onPress }: ReturnProductFormFinishProps) => (
  <FinishedForm
    title="Vrácení zboží bylo založeno"
    note={
      <Typography>
        Číslo formuláře: <Typography link>{formNumber}</Typography>
      </Typography>
    }
    steps={[
      'Veškeré informace o dalším postupu naleznete ve vašem e-mailu.',
      `Zboží odneste na některou z našich poboček nebo zašlete dopravcem na adresu: ${BUILD_SETTINGS.returnsAddress}`,
      'Vrácení zboží bude vyřízeno max. do 14. dní od fyzického přijetí v Ryxshop',
    ]}
    onPress={onPress}
  />
)
