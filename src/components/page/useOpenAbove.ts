import { useNavigation } from '@react-navigation/native'
import type { RouteName, ScreenProps } from '@/navigation/routes'

type Navigation = ScreenProps<RouteName>['navigation']

/**
 * Opens a page above the one that it was pressed on, to which the way back leads. `navigate` would return to an open page
 * of that name, whatever record it shows, and close all above it.
 */
export const useOpenAbove = () => {
  const navigation = useNavigation<Navigation>()
  const openAbove: Navigation['push'] = (...page) => {
    // A second press would open the page twice, and a customer who has left this page must not be taken to another.
    if (navigation.isFocused()) {
      navigation.push(...page)
    }
  }
  return openAbove
}
