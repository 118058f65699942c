import { Empty } from '@/components/notices/Empty'
import { findRoute } from './routeTable'

/** Stands on every route whose own page is still to come. */
export const PlaceholderPage = ({ route }: { route: { name: string } }) => {
  const title = findRoute(route.name)?.title
  return (
    <Empty
      title={typeof title === 'string' ? title : 'Připravujeme'}
      subtitle="Tato část aplikace bude brzy k dispozici."
      action={route.name === 'Home' ? 'none' : 'home'}
    />
  )
}
