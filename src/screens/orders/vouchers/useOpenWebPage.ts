import { openURL } from '@/core/links'
import { sleep } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { isWebUrl } from '@/platform/links/isOpenableUrl'

/** How long further taps are ignored: a double tap would open the page twice. */
const TAP_TIME = 500

/** A voucher leads to web pages only. */
export const useOpenWebPage = () =>
  useSingleRun(async (url: string | null) => {
    if (url && isWebUrl(url)) {
      await openURL(url)
      await sleep(TAP_TIME)
    }
  }).run
