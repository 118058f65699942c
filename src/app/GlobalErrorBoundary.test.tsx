import '../../tests/phone'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { useGlobalError } from '@/components/page/globalError'
import { crashReporting } from '@/platform/services/crashReporting'
import { restart } from '@/platform/system/restart'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { GlobalErrorBoundary } from './GlobalErrorBoundary'

jest.mock('@/platform/system/restart', () => ({ restart: jest.fn() }))

const Broken = () => {
  throw new Error('broken page')
}
const Trigger = () => <Text onPress={useGlobalError()}>Spustit</Text>

const open = (page: React.ReactElement) =>
  render(
    <ColorThemeProvider defaultTheme="LIGHT">
      <GlobalErrorBoundary>{page}</GlobalErrorBoundary>
    </ColorThemeProvider>,
  )

let reportError: jest.SpyInstance

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  reportError = jest.spyOn(crashReporting, 'recordError')
})

it('replaces a broken application by a page that restarts it, and reports the failure', async () => {
  await open(<Broken />)
  await act(async () => {})
  expect(reportError).toHaveBeenCalledWith(expect.objectContaining({ message: 'broken page' }))

  await fireEvent.press(screen.getByText('Restartovat aplikaci'))
  expect(restart).toHaveBeenCalledTimes(1)
})

it('shows the page on demand, without a report', async () => {
  reportError.mockClear()
  await open(<Trigger />)
  await fireEvent.press(screen.getByText('Spustit'))
  expect(screen.getByText('Něco se pokazilo...')).toBeTruthy()
  expect(reportError).not.toHaveBeenCalled()
})
