import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { MenuItem } from '@/components/lists/MenuItems'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import { openURL } from '@/core/links'
import { useApi } from '@/data/reading/useApi'
import type { ScreenProps } from '@/navigation/routes'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { gap } from '@/theme/tokens'
import { TestCaseHeading } from './TestCaseHeading'

const WEB_LISTING = `${BUILD_SETTINGS.hosts.TEST1}/products/test-cases`

export const useTestCases = () => useApi(CACHED_API.TEST_CASES)

/** The shop's kinds of products, for testers who look for one of them. */
export const TestCasesPage = ({ navigation }: ScreenProps<'TestCases'>) => {
  const testCases = useTestCases()

  return (
    <PageContainer swr={testCases} scrollable>
      <TestCaseHeading title="Test cases" />
      <View style={styles.list}>
        {getRecords(testCases.data).map(({ typeId, title }) => (
          <MenuItem
            key={typeId}
            title={title}
            badge="arrow"
            onPress={() => navigation.navigate('TestCasesProducts', { title, typeId: String(typeId || '') })}
          />
        ))}
      </View>
      <Typography style={styles.footer}>
        {'Výpis kategorií dle '}
        <Typography role="link" onPress={() => openURL(WEB_LISTING)} style={styles.link}>
          {WEB_LISTING}
        </Typography>
      </Typography>
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: gap.gap12, paddingTop: gap.gap12, gap: gap.gap12 },
  footer: { width: 140, marginTop: 35, marginLeft: 24 },
  link: { textDecorationLine: 'underline' },
})
