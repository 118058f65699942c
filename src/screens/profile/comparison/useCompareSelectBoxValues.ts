import { useState } from 'react'
import type { CompareParamsGroup } from '@/api/records/comparison'
import { ALL_PRODUCTS, getCurrentParams, getGroupOptions } from './compareColumns'

/** The choice of a product group. A group whose last product has left the comparison gives way to all products. */
export const useCompareSelectBoxValues = (entries: CompareParamsGroup[]) => {
  const [groupId, setGroupId] = useState(ALL_PRODUCTS)
  if (groupId !== ALL_PRODUCTS && !getCurrentParams(entries, groupId)) {
    setGroupId(ALL_PRODUCTS)
  }
  return { items: getGroupOptions(entries), groupId, onValueChange: setGroupId }
}
