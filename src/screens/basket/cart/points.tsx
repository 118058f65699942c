import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { log } from '@/core/log'
import { isDefined } from '@/core/presence'
import { getCountWord } from '@/core/texts'
import { useUserData } from '@/data/userData'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** How many of the customer's loyalty points the basket uses, and how many remain. */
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

export const pointsCountDeclension = (count: number) => getCountWord(count, 'bod', 'body', 'bodů')

type PointsLeftProps = { pointsUsed: number; pointsLeft: number }

export const PointsLeft = ({ pointsUsed, pointsLeft }: PointsLeftProps) => {
  const themeColors = useColors()

  return (
    <View
      style={[
        styles.box,
        { borderColor: themeColors['border-tertiary'], backgroundColor: themeColors['background-menuItem'] },
      ]}
    >
      <Typography caption>
        Na výhodnější ceny vám odečteme{' '}
        <Typography caption bold>
          {pointsUsed} {pointsCountDeclension(pointsUsed)}
        </Typography>
      </Typography>
      <View style={styles.balance}>
        <Typography size={12} color={themeColors['text-timeline-black']}>
          Bodový zůstatek
        </Typography>
        <View style={styles.pill}>
          <Typography size={11} color={colors.black}>
            {pointsLeft}
          </Typography>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 3, padding: gap.gap12, marginBottom: gap.gap12 },
  balance: { flexDirection: 'row', alignItems: 'center', marginTop: gap.gap8 },
  pill: {
    height: 16,
    minWidth: 16,
    borderRadius: 8,
    marginLeft: gap.gap8,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeLighten1,
  },
})
