import { StyleSheet, View } from 'react-native'
import type { CartAssembly } from '@/api/records/cart'
import { Pressable } from '@/components/buttons/Pressable'
import { IconInfo } from '@/components/icons/icons'
import { CheckBox } from '@/components/inputs/CheckBox'
import { Modal, useModal } from '@/components/notices/Modal'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { getPriceAdvanced } from '@/shop/product/price'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const getAssemblyPriceText = ({ priceVat }: CartAssembly) => getPriceAdvanced({ price: priceVat })

export const getAssemblyPointsText = ({ pricePoints }: CartAssembly) =>
  isDefined(pricePoints) ? ` + ${pricePoints}b` : undefined

const TERMS = 'U PC sestav předpokládáme 3–5 pracovních dní.'

const EXPLANATION: { heading: string; texts: string[] }[] = [
  {
    heading: 'Co všechno získáte v ceně služby? Montáž, konfigurace i testování',
    texts: ['Nedělejte si zbytečné starosti. Za pár korun vám zařízení připravíme k okamžitému používání.'],
  },
  {
    heading: 'Co všechno získáte?',
    texts: [
      'Kompletace celku z vámi vybraných komponent. U PC zajistíme instalaci zakoupeného operačního systému včetně aktualizací. U NAS první spuštění, konfiguraci a aktualizace. Zátěžové testy hardware. Po zátěžových testech PC obdržíte i „Test report”, tedy doklad o všech provedených testech a jejich výsledcích. Díky tomu budete mít jistotu, že počítač jen rozbalíte a můžete začít používat.',
    ],
  },
  {
    heading: 'Jak si montážní službu objednat?',
    texts: [
      'Stačí při objednávání zaškrtnout kolonku „Chci z komponent v košíku sestavit celek. Doma jen zapnu a používám...”.',
    ],
  },
  {
    heading: 'Jak dlouho to bude trvat?',
    texts: [
      `${TERMS} NAS servery zmákneme už do 2 pracovních dní.`,
      'Upozornění: Zhotovené PC sestavy nelze vracet v běžné 14denní lhůtě. Smontování je totiž dle občanského zákoníku úpravou na přání zákazníka. Samozřejmě ale můžete zboží v případě problému reklamovat.',
    ],
  },
]

export const ServiceModalContent = () =>
  EXPLANATION.map(({ heading, texts }) => (
    <View key={heading}>
      <Typography bold marginBottom={gap.gap4}>
        {heading}
      </Typography>
      {texts.map((text) => (
        <Typography key={text} marginBottom={gap.gap16}>
          {text}
        </Typography>
      ))}
    </View>
  ))

export const HeaderAssemblyServiceInfo = () => {
  const dialog = useModal()

  return (
    <>
      <Pressable role="button" onPress={dialog.open} style={styles.heading}>
        <Typography bold h3>
          Doplňkové služby
        </Typography>
        <View style={styles.info}>
          <IconInfo size={20} color={useColors()['icon-primary']} />
        </View>
      </Pressable>
      <Modal {...dialog} title="Servisní práce - montáž, konfigurace a testování PC" oneLineTitle={false}>
        <ServiceModalContent />
      </Modal>
    </>
  )
}

type AssembliesProps = { count?: number; assemblies: CartAssembly[] }

const AssemblyRow = ({ assembly, count = 1 }: { assembly: CartAssembly; count?: number }) => {
  const themeColors = useColors()
  const color = assembly.selected ? undefined : colors.gray

  return (
    <View
      accessible
      role="radio"
      aria-checked={assembly.selected}
      aria-disabled={!assembly.selected}
      style={styles.row}
    >
      <CheckBox
        isRadio
        checked={assembly.selected}
        color={assembly.selected ? undefined : themeColors['form-checkbox-invalid']}
      />
      <Typography bold color={color} style={styles.price}>
        {count > 1 && `${count} × `}
        {getAssemblyPriceText(assembly)}
        <Typography bold color={color ?? colors.ryxPoints}>
          {getAssemblyPointsText(assembly)}
        </Typography>
      </Typography>
    </View>
  )
}

export const ServiceListContent = ({ count, assemblies }: AssembliesProps) => (
  <>
    {assemblies.map((assembly) => (
      <AssemblyRow key={assembly.name} assembly={assembly} count={count} />
    ))}
    <Typography caption marginTop={gap.gap8}>
      Vaši objednávku začneme skládat hned po naskladnění všech komponent.
    </Typography>
    <Typography caption bold marginTop={gap.gap8}>
      Kdy se můžete těšit na dodání:
    </Typography>
    <Typography caption>{`${TERMS} U NAS serverů už do 2 pracovních dní.`}</Typography>
    <Typography caption marginTop={gap.gap8}>
      Napájecí kabel ke zdroji napájení není standardně součástí dodávky (pokud není v popisku uvedeno jinak).
    </Typography>
  </>
)

type CartBonusAssemblyServiceProps = {
  assemblyServiceCount?: number
  vanillaAssemblyCount?: number
  assemblies?: CartAssembly[]
  /** How many sets are assembled. */
  count?: number
}

/** Tells which assembly of the components in the basket was chosen on the web: it cannot be changed here. */
export const CartBonusAssemblyService = ({
  assemblyServiceCount,
  vanillaAssemblyCount,
  assemblies,
  count,
}: CartBonusAssemblyServiceProps) => {
  const isOffered = vanillaAssemblyCount !== 0 || assemblyServiceCount !== 0
  if (!isOffered || !assemblies?.some(({ selected }) => selected)) {
    return null
  }
  return (
    <View style={styles.block}>
      <HeaderAssemblyServiceInfo />
      <Typography marginBottom={gap.gap8}>Sestavte mi z komponent v košíku počítačovou sestavu</Typography>
      <ServiceListContent count={count} assemblies={assemblies} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginBottom: gap.gap16 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  info: { marginLeft: gap.gap8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  price: { flex: 1, marginLeft: gap.gap12 },
})
