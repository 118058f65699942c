import type { ReactElement } from 'react'
import { View } from 'react-native'
import { ErrorComponent } from '@/components/page/ErrorComponent'
import { LoadingAnimationContent } from '@/components/page/LoadingLayout'
import { PageContainer } from '@/components/page/PageContainer'
import { noop } from '@/core/presence'
import { FinishedAppleConfigurator } from '@/screens/detail/subpages/AppleConfiguratorInquiryPage'
import type { Stories } from './registry'

const inFrame = (page: ReactElement) => () => <View style={{ height: 600 }}>{page}</View>

export const stories: Stories = {
  loading: inFrame(<LoadingAnimationContent />),
  'a failed read': inFrame(
    <PageContainer
      swr={{ data: undefined, error: new Error('Network Error'), isValidating: false, mutate: async () => {} }}
    />,
  ),
  'a sent inquiry': inFrame(
    <FinishedAppleConfigurator productName="Notebook Borealko Air 15 s individuální konfigurací" onBackPress={noop} />,
  ),
  'an unexpected failure': inFrame(<ErrorComponent />),
}
