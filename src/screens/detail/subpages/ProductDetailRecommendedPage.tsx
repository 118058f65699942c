import { useEffect } from 'react'
import { log } from '@/core/log'
import type { ScreenProps } from '@/navigation/routes'
import { AutoImportedOnly, DocumentGroupOnly, RelatedOnly } from '../sections/recommendedPages'

export const ProductDetailRecommendedPage = ({ route }: ScreenProps<'RootProductDetailRecommended'>) => {
  const { group, productId } = route.params

  switch (group.type) {
    case 'DOCUMENT_GROUP':
      return <DocumentGroupOnly groupId={group.groupId} />
    case 'RELATED':
      return <RelatedOnly productId={productId} />
    case 'RELATED_AUTOMATIC_IMPORTED':
      return <AutoImportedOnly productId={productId} />
    default:
      return <UnsupportedGroup type={group.type} />
  }
}

const UnsupportedGroup = ({ type }: { type: string }) => {
  useEffect(() => {
    void log.error(`Attempted to render unsupported recommended group type: ${type}.`)
  }, [type])
  return null
}
