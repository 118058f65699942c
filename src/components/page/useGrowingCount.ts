import { startTransition, useEffect, useState } from 'react'

/** How many parts of a long page are drawn: one by one, so that the first is seen early and a press is answered. */
export const useGrowingCount = (first: number, total: number) => {
  const [count, setCount] = useState(first)
  useEffect(() => {
    if (count < total) {
      startTransition(() => setCount(count + 1))
    }
  }, [count, total])
  return count
}
