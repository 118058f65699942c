import { openURL } from '@/core/links'
import { isWebUrl } from '@/platform/links/isOpenableUrl'

/** A voucher leads to web pages only. */
export const openWebPage = (url: string | null) => {
  if (url && isWebUrl(url)) void openURL(url)
}
