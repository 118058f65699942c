import { useEffect, useState } from 'react'

/** True once the state has lasted for so many milliseconds: what ends before need not be seen. */
export const useLasting = (isOn: boolean, milliseconds: number) => {
  const [hasLasted, setHasLasted] = useState(false)

  useEffect(() => {
    if (!isOn) {
      return
    }
    const timer = setTimeout(() => setHasLasted(true), milliseconds)
    return () => {
      clearTimeout(timer)
      setHasLasted(false)
    }
  }, [isOn, milliseconds])

  return isOn && hasLasted
}
