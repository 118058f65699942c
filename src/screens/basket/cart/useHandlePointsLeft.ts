import { useEffect } from 'react'
import { log } from '@/core/log'
import { isDefined } from '@/core/presence'
import { useUserData } from '@/data/userData'

/** What the basket takes of the customer's loyalty points, and what it leaves. */
export const useHandlePointsLeft = (sumPointsUsed?: number) => {
  const bonusPoints = useUserData().data?.bonusPoints
  const pointsLeft = isDefined(bonusPoints) && isDefined(sumPointsUsed) ? bonusPoints - sumPointsUsed : undefined
  const isOverdrawn = isDefined(pointsLeft) && pointsLeft < 0

  useEffect(() => {
    if (isOverdrawn) {
      void log.error('Less cart-user-points than zero.')
    }
  }, [isOverdrawn])

  return { pointsLeft, sumPointsUsed, shouldShowPointsLeft: isDefined(sumPointsUsed) && sumPointsUsed > 0 }
}
