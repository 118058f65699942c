import { reloadAppAsync } from 'expo'
import { clearInitialURL } from 'expo-linking'

export const restart = () => {
  // Else the phone would open the last link once more, perhaps the very page that has just failed.
  clearInitialURL()
  return reloadAppAsync('Restarted by the customer')
}
