import { useNavigation } from '@react-navigation/native'
import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind } from '@/api/RequestFailure'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { files } from '@/platform/storage/files'

const DOCUMENTS = { INVOICE: REQUEST_API.INVOICE_PDF, DELIVERY: REQUEST_API.DELIVERY_NOTE_PDF }
type DocumentKind = keyof typeof DOCUMENTS

const fetchAndShare = async (code: string, kind: DocumentKind, isWanted: () => boolean) => {
  const document = await makeRequest(DOCUMENTS[kind](code))
  if (!document?.pdf || !document.code) {
    Popup.show('Chybí PDF soubor.')
    return
  }
  if (!isWanted()) {
    return
  }
  const uri = await files.writeToCache(`${document.code}.pdf`, document.pdf)
  await files.share(uri, 'application/pdf')
}

const tellFailure = (failure: unknown) => {
  Popup.show(getFailureKind(failure) === 'offline' ? POPUP.networkError : POPUP.shareError)
  void log.error('Could not complete sharing the invoice.', failure)
}

/** Hands the PDF of an invoice or a delivery note to the system's share sheet. It never fails. */
export const useShare = () => {
  const navigation = useNavigation()
  // The sheet must not open over a page that the customer has gone to meanwhile.
  const { run: share, isRunning: isLoading } = useSingleRun((code: string, kind: DocumentKind) =>
    fetchAndShare(code, kind, navigation.isFocused).catch(tellFailure),
  )
  return {
    share,
    shareInvoice: (code: string) => void share(code, 'INVOICE'),
    shareDelivery: (code: string) => void share(code, 'DELIVERY'),
    isLoading,
  }
}
