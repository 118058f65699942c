import { StyleSheet, View } from 'react-native'
import { defaultDevice } from '@/api/calls/headers'
import { Toggle } from '@/components/inputs/Toggle'
import { ListItem, type ListItemProps } from '@/components/lists/ListItem'
import { useModal } from '@/components/notices/Modal'
import { useGlobalError } from '@/components/page/globalError'
import { Template } from '@/components/page/Template'
import { EnvType } from '@/core/environments'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import type { ScreenProps } from '@/navigation/routes'
import { links } from '@/platform/links/links'
import { useNotificationIsPermEnabled, useNotificationIsPushEnabled } from '@/state/customer/notificationHooks'
import { useCleanPickupPointsCoordsData } from '@/state/delivery/pickupPointHooks'
import { useEnvironmentType } from '@/state/session/environmentHooks'
import { useColors } from '@/theme/useColors'
import { DebugEnvironmentModal } from './DebugEnvironmentModal'
import { useMayChangeVersion } from './staff'
import { switchPush } from './switchPush'
import { useEnvironmentSwitch } from './useEnvironmentSwitch'
import { useNotificationPrompt } from './useNotificationPrompt'

const ENVIRONMENTS = [
  { type: EnvType.TEST1, title: 'Testovací prostředí 1' },
  { type: EnvType.TEST2, title: 'Testovací prostředí 2' },
  { type: EnvType.TEST3, title: 'Testovací prostředí 3' },
  { type: EnvType.PRODUCTION, title: 'Produkční prostředí' },
  { type: EnvType.DEBUG, title: 'Debugovací prostředí' },
]

const Row = ({ title, ...row }: { title: string } & Omit<ListItemProps, 'iconTitle'>) => {
  const borderColor = useColors()['border-quaternary']
  return (
    <View style={[styles.row, { borderColor }]}>
      <ListItem withLeftMargin={false} iconTitle={{ title }} {...row} />
    </View>
  )
}

type SwitchRowProps = { title: string; value?: boolean; texts?: [on: string, off: string]; onChange: () => void }

const SwitchRow = ({ title, value = false, texts = ['Ano', 'Ne'], onChange }: SwitchRowProps) => {
  const text = `${title} - ${texts[value ? 0 : 1]}`
  return (
    <Row title={text}>
      <Toggle value={value} onValueChange={onChange} label={text} />
    </Row>
  )
}

const EnvironmentRows = () => {
  const environmentType = useEnvironmentType()
  const switchEnvAndFixNavigation = useEnvironmentSwitch()
  const debugModal = useModal()

  return (
    <View role="radiogroup" aria-label="Prostředí">
      {ENVIRONMENTS.map(({ type, title }) => (
        <Row
          key={type}
          title={title}
          icon={{ type: 'radio', checked: environmentType === type }}
          onPress={() => (type === EnvType.DEBUG ? debugModal.open() : switchEnvAndFixNavigation(type))}
          testID={type === EnvType.TEST1 ? 'testIDTest1' : undefined}
        />
      ))}
      <DebugEnvironmentModal
        isOpen={debugModal.isVisible}
        close={debugModal.close}
        setEnvironment={switchEnvAndFixNavigation}
      />
    </View>
  )
}

/** The hub of the staff's tools. */
export const TestingPage = ({ navigation: { navigate } }: ScreenProps<'TestingPage'>) => {
  const showErrorPage = useGlobalError()
  const mayChangeVersion = useMayChangeVersion()
  const { isContactlessActive, toggleContactlessActive } = useLocalSettings()
  const isPushEnabled = useNotificationIsPushEnabled()
  const isPermEnabled = useNotificationIsPermEnabled()
  const cleanMap = useCleanPickupPointsCoordsData()
  useNotificationPrompt()

  return (
    <Template padding scrollable>
      <Row title={`Verze aplikace: ${defaultDevice.appVersion}`} />
      <EnvironmentRows />
      <Row title="Vyvolat výjimku" onPress={showErrorPage} />
      {mayChangeVersion && <Row title="Změna verze" onPress={() => navigate('VersionChange')} />}
      <Row title="Test cases" onPress={() => navigate('TestCases')} />
      <Row title="Otevřít katalog komponent" onPress={() => navigate('RootCatalogue')} />
      <SwitchRow
        title="Bezkontakní dodání"
        texts={['Aktivní', 'Neaktivní']}
        value={isContactlessActive}
        onChange={toggleContactlessActive}
      />
      <SwitchRow title="Povolený odběr notifikací" value={isPushEnabled} onChange={() => switchPush(!isPushEnabled)} />
      <SwitchRow title="Povolené app notifikace" value={isPermEnabled} onChange={links.openSettings} />
      <Row title="Tmavý režim" onPress={() => navigate('DarkModePage')} />
      <Row title="Smazat cache mapy poboček" onPress={cleanMap} />
    </Template>
  )
}

const styles = StyleSheet.create({ row: { borderBottomWidth: 1 } })
