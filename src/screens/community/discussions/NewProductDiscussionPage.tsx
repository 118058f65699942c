import { Spacer } from '@/components/layout/Spacer'
import { Template } from '@/components/page/Template'
import type { ScreenProps } from '@/navigation/routes'
import { NewDiscussionForm, useNewDiscussionForm } from '@/shop/discussion/NewDiscussionForm'
import { useLeaving } from '@/shop/signIn/formPage'
import { DiscussionProductContainer } from './DiscussionProductContainer'

export const NewProductDiscussionPage = ({ route }: ScreenProps<'RootNewProductDiscussion'>) => {
  const { product } = route.params
  const form = useNewDiscussionForm(product.id, useLeaving())

  return (
    <Template fullscreen scrollable padding={{ top: 0 }}>
      <DiscussionProductContainer product={product} />
      <Spacer />
      <NewDiscussionForm form={form} contentLabel="Váš komentář" />
    </Template>
  )
}
