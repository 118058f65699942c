import { Component, type ErrorInfo, type ReactNode } from 'react'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ErrorComponent } from '@/components/page/ErrorComponent'
import { GlobalErrorProvider } from '@/components/page/globalError'
import { Template } from '@/components/page/Template'
import { log } from '@/core/log'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { restart } from '@/platform/system/restart'
import { HeaderLogoNoPressable } from '@/shop/header/HeaderLogo'
import { getHeaderStyle, useHeaderHeight } from '@/shop/header/headerStyles'
import { useTheme } from '@/theme/useColors'

const ErrorPage = () => {
  const theme = useTheme()
  const isBlackFriday = useIsBlackFridayActive()
  return (
    <Template scrollable={false}>
      <View style={getHeaderStyle(useHeaderHeight(), false, isBlackFriday ? 'DARK' : theme)}>
        <HeaderLogoNoPressable />
      </View>
      <ErrorComponent>
        <Button onPress={restart}>Restartovat aplikaci</Button>
      </ErrorComponent>
    </Template>
  )
}

/** Catches whatever fails while the application is drawn. Only a restart leads out of its error page. */
export class GlobalErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError() {
    return { hasError: true }
  }

  setError = () => this.setState({ hasError: true })

  override componentDidCatch(failure: Error, info: ErrorInfo) {
    void log.error(`Caugth error with info ${JSON.stringify(info)} in global erorr boundary`, failure)
  }

  override render() {
    return this.state.hasError ? (
      <ErrorPage />
    ) : (
      <GlobalErrorProvider value={this.setError}>{this.props.children}</GlobalErrorProvider>
    )
  }
}
