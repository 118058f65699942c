import { Popup } from '@/core/Popup'
import { files } from '@/platform/storage/files'
import { BUILD_SETTINGS } from '@/platform/system/settings'

const download = async (code: string) => {
  const uri = await files.download(BUILD_SETTINGS.samplePdf, `faktura-${code}`)
  await files.share(uri, 'application/pdf').catch(() => Popup.show('Problém při ukládání do stažených souborů'))
}

/** For the shop's test installations: they have no invoices of their own, so a sample document is saved under the number. */
export const useDownload = (code: string) => ({
  downloadPdf: () => void download(code).catch(() => {}),
})
