import { Modal } from '@/components/notices/Modal'
import { PartBoundary } from '@/components/page/boundaries'
import { createLatePart } from '@/components/page/createLatePart'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'

// The renderer is large, and few customers read about a service in the basket.
const ArticleHtml = createLatePart(async () => {
  const { formatServiceUrl, HTMLContent } = await import('@/components/texts/html')
  return ({ html, onLinkPress }: { html: string; onLinkPress: (url: string) => void }) => (
    <HTMLContent html={formatServiceUrl(html)} onLinkPress={onLinkPress} />
  )
})

type ServiceArticleProps = { isVisible: boolean; close: () => void; title: string; html: string }

export const ServiceArticle = ({ isVisible, close, title, html }: ServiceArticleProps) => {
  const { openLink } = useInAppBrowser()

  return (
    <Modal isVisible={isVisible} close={close} title={title} oneLineTitle={false}>
      <PartBoundary name="the article of a service">
        <ArticleHtml html={html} onLinkPress={openLink} />
      </PartBoundary>
    </Modal>
  )
}
