import { startTransition, useEffect, useState } from 'react'

/** How many parts of a long page are drawn. They follow one by one, so that neither the first nor a finger waits. */
export const useGrowingCount = (first: number, total: number) => {
  const [count, setCount] = useState(first)
  useEffect(() => {
    if (count < total) {
      startTransition(() => setCount(count + 1))
    }
  }, [count, total])
  return count
}
