import { reloadAppAsync } from 'expo'

export const restart = () => reloadAppAsync('Restarted by the customer')
