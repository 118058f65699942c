import { Spacer } from '@/components/layout/Spacer'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { useCreateDiscussion } from '@/shop/discussion/discussions'
import { NewDiscussionForm } from '@/shop/discussion/NewDiscussionForm'
import { useFormPage } from '../useFormPage'
import { DiscussionProductContainer } from './DiscussionProductContainer'

export const NewProductDiscussionPage = ({ route }: ScreenProps<'RootNewProductDiscussion'>) => {
  const { product } = route.params
  const form = useFormPage(useCreateDiscussion(product.id))

  return (
    <Template fullscreen scrollable padding={{ top: 0 }}>
      <DiscussionProductContainer product={product} />
      <Spacer />
      <NewDiscussionForm {...form} subjectId={product.id} contentLabel="Váš komentář" />
    </Template>
  )
}
