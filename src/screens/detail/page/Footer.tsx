import { StyleSheet } from 'react-native'
import { BlueBox } from '@/components/notices/boxes'
import { BottomBar } from './BottomBar'
import { MemoBottomCompare } from './MemoBottomCompare'
import { MemoBottomPrice } from './MemoBottomPrice'
import { MemoMustBeSignInModal } from './MustBeSignInModal'
import type { PageProps } from './section'

/** What stays in place over the lower edge of the page. */
export const Footer = ({ detail, isPreview }: PageProps) => {
  const { id, category, sellingState } = detail.product
  // A bundle is sold on the web only.
  const isBundle = category === 'Bundle'

  return (
    <>
      {!isPreview && (
        <>
          <MemoBottomCompare id={id} />
          <MemoMustBeSignInModal id={id} />
        </>
      )}
      {!isBundle && <MemoBottomPrice detail={detail} isPreview={isPreview} />}
      {isBundle && sellingState === 'NOT_SALEABLE' && (
        <BottomBar>
          <BlueBox text="Produkt je samostatně neprodejný" style={styles.bundle} />
        </BottomBar>
      )}
    </>
  )
}

const styles = StyleSheet.create({ bundle: { marginVertical: 0 } })
