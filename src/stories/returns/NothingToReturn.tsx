import { Empty } from '@/components/notices/Empty'
import { IconEmptyReturns } from './IconEmptyReturns'

export const NothingToReturn = () => (
  <Empty title="V tuto chvíli nemáte žádné zboží, které můžete vrátit ve 14 denní lhůtě." icon={IconEmptyReturns} />
)
