import type { ComponentType } from 'react'
import { RecordBoundary } from '@/components/page/boundaries'
import { createLatePart } from '@/components/page/createLatePart'

const load = <Props extends object>(part: () => Promise<ComponentType<Props>>) => {
  const LatePart = createLatePart(part)
  return (props: Props) => (
    <RecordBoundary>
      <LatePart {...props} />
    </RecordBoundary>
  )
}

// Every customer waits for the code of the first page, so it holds only what everybody sees there at once.

export const MemoActionOfferCarouselContainer = load(async () => {
  const parts = await import('./ActionOfferCarousel')
  return parts.MemoActionOfferCarouselContainer
})
export const BlackFridayBanner = load(async () => (await import('./BlackFridayBanner')).BlackFridayBanner)
export const ContactlessPickupModal = load(async () => {
  const parts = await import('@/shop/order/contactless/ContactlessPickupModal')
  return parts.ContactlessPickupModal
})
export const UpgradeModal = load(async () => (await import('./UpgradeModal')).UpgradeModal)
export const ClosingNotice = load(async () => (await import('./ClosingNotice')).ClosingNotice)
