import { recordCall } from '../testPhone/testPhone.web'

export const restart = async () => {
  recordCall('restart')
  location.reload()
}
