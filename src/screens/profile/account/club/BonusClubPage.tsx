import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { Pageable } from '@/api/paging'
import { PageContainer } from '@/components/page/PageContainer'
import { useGettingKey, useInfiniteApi } from '@/data/reading/useInfiniteApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useColors } from '@/theme/useColors'
import { BonusClubHeader } from './BonusClubHeader'
import { BonusClubTransaction } from './BonusClubTransaction'

const BONUSCLUB_API_PAGESIZE = 5

const useBonusClubDataInfinite = (pageable: Pageable) =>
  useInfiniteApi(useGettingKey(pageable, CACHED_API.BONUSCLUB, useIsLoggedIn()), CACHED_API.BONUSCLUB)

/** The customer's points, and how they came and went. */
export const BonusClubPage = () => {
  const [page, setPage] = useState(1)
  const read = useBonusClubDataInfinite({ page, pageSize: BONUSCLUB_API_PAGESIZE })
  const themeColors = useColors()

  return (
    <PageContainer swr={read} isForCustomers fullscreen scrollable={false} animate={false}>
      <BonusClubHeader />
      <View style={[styles.movements, { backgroundColor: themeColors['background-bonusClubTransaction'] }]}>
        <BonusClubTransaction pages={read.data} setPage={setPage} />
      </View>
    </PageContainer>
  )
}

const styles = StyleSheet.create({ movements: { flex: 1 } })
