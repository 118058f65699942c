import type { ReactElement } from 'react'
import { View } from 'react-native'
import { ErrorComponent } from '@/components/ErrorComponent'
import { LoadingAnimationContent } from '@/components/LoadingLayout'
import { PageContainer } from '@/components/PageContainer'
import type { Stories } from './registry'

const inFrame = (page: ReactElement) => () => <View style={{ height: 600 }}>{page}</View>

export const stories: Stories = {
  loading: inFrame(<LoadingAnimationContent />),
  'a failed read': inFrame(
    <PageContainer
      swr={{ data: undefined, error: new Error('Network Error'), isValidating: false, mutate: async () => {} }}
    />,
  ),
  'an unexpected failure': inFrame(<ErrorComponent />),
}
