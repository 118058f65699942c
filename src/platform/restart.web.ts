import { recordCall } from './testPhone.web'

export const restart = async () => {
  recordCall('restart')
  location.reload()
}
