import { openURL } from '@/core/links'
import { sleep } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { isWebUrl } from '@/platform/links/isOpenableUrl'

/** The second tap of a double one has come by then. */
const TAP_TIME = 500

/** A voucher leads to web pages only. */
export const useOpenWebPage = () =>
  useSingleRun(async (url: string | null) => {
    if (url && isWebUrl(url)) {
      await openURL(url)
      await sleep(TAP_TIME)
    }
  }).run
