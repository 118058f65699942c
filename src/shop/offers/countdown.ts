import { NavigationContext } from '@react-navigation/native'
import { useContext, useSyncExternalStore } from 'react'
import { noop } from '@/core/presence'
import { getShopTime } from '@/core/shopTime'
import { TimeUtils } from '@/core/TimeUtils'
import { isScreenShown } from '@/data/reading/screenPresence'
import { onTick } from './ticker'

/** The state of a time-limited offer. */
export const CountdownAvailability = {
  NEVER_ACTIVE: 'NEVER-ACTIVE',
  WILL_BE_ACTIVE: 'WILL-BE-ACTIVE',
  IS_ACTIVE: 'IS-ACTIVE',
  WAS_ACTIVE: 'WAS-ACTIVE',
} as const
export type CountdownAvailability = (typeof CountdownAvailability)[keyof typeof CountdownAvailability]

export type CountdownTime = { days: number; hours: number; minutes: number; seconds: number }

/** Epoch milliseconds. The server writes 0 or nothing where an offer has no such time. */
type OfferTime = number | null | undefined

export const DEFAULT_WAS_ACTIVE_TIME: CountdownTime = { days: 0, hours: 0, minutes: 0, seconds: 0 }

export const handleGetAvailability = (
  validTo: OfferTime,
  validFrom: OfferTime,
  isEnabled: boolean,
  now: number,
): CountdownAvailability => {
  if (!isEnabled) {
    return CountdownAvailability.NEVER_ACTIVE
  }
  if (validFrom && validFrom > now) {
    return CountdownAvailability.WILL_BE_ACTIVE
  }
  if (!validTo) {
    return CountdownAvailability.NEVER_ACTIVE
  }
  return validTo > now ? CountdownAvailability.IS_ACTIVE : CountdownAvailability.WAS_ACTIVE
}

export const getCountdownTime = (milliseconds: number): CountdownTime => {
  const { second, minute, hour } = TimeUtils
  return {
    days: Math.floor(milliseconds / (24 * hour)),
    hours: Math.floor(milliseconds / hour) % 24,
    minutes: Math.floor(milliseconds / minute) % 60,
    seconds: Math.floor(milliseconds / second) % 60,
  }
}

const toTwoDigits = (value: number) => String(value).padStart(2, '0')

/** The words of a running offer. */
export const getTimeTextInfoTo = ({ days, hours, minutes, seconds }: CountdownTime) => {
  if (days >= 2) {
    return 'Končí už za pár dní'
  }
  const allHours = days * 24 + hours
  return allHours > 0
    ? `Končí za ${allHours}h : ${toTwoDigits(minutes)}m : ${seconds}s`
    : `Končí za ${toTwoDigits(minutes)}m : ${toTwoDigits(seconds)}s`
}

/** The words of an offer about to start. */
export const getTimeTextInfoFrom = ({ days, hours, minutes, seconds }: CountdownTime) => {
  if (days >= 2) {
    return 'Začne za několik dní'
  }
  const allHours = days * 24 + hours
  return allHours > 0
    ? `Začne za ${allHours}h : ${toTwoDigits(minutes)}m `
    : `Začne za ${toTwoDigits(minutes)}m : ${toTwoDigits(seconds)}s`
}

const isLive = (availability: CountdownAvailability) =>
  availability === CountdownAvailability.IS_ACTIVE || availability === CountdownAvailability.WILL_BE_ACTIVE

/** Ticks that rest while the screen is covered: nobody looks, and a return shows the right time within a second. */
const useTicks = () => {
  const navigation = useContext(NavigationContext)
  return (listener: () => void) => onTick(() => isScreenShown(navigation) && listener())
}

/** Watches an offer until its end. What it gives follows from the clock alone, so a late tick does no harm. */
export const useCountdownAvailability = (validTo: OfferTime, validFrom: OfferTime, isEnabled: boolean) => {
  const onShownTick = useTicks()
  const read = () => handleGetAvailability(validTo, validFrom, isEnabled, getShopTime())

  const watch = (listener: () => void) => {
    if (!isLive(read())) {
      return noop
    }
    const stop = onShownTick(() => {
      listener()
      if (!isLive(read())) {
        stop()
      }
    })
    return stop
  }

  return useSyncExternalStore(watch, read)
}

const neverTicks = () => noop

const useRemainingSeconds = (target: OfferTime) => {
  const onShownTick = useTicks()
  return useSyncExternalStore(target ? onShownTick : neverTicks, () =>
    target ? Math.max(Math.floor((target - getShopTime()) / TimeUtils.second), 0) : 0,
  )
}

/** The state of an offer with the time left to its start or end, split and in words. */
export const useCountdown = (validTo: OfferTime, validFrom: OfferTime, isEnabled: boolean) => {
  const availability = useCountdownAvailability(validTo, validFrom, isEnabled)
  const targets = { 'IS-ACTIVE': validTo, 'WILL-BE-ACTIVE': validFrom, 'WAS-ACTIVE': null, 'NEVER-ACTIVE': null }
  const time = getCountdownTime(useRemainingSeconds(targets[availability]) * TimeUtils.second)

  switch (availability) {
    case CountdownAvailability.IS_ACTIVE:
      return { availability, time, text: getTimeTextInfoTo(time) }
    case CountdownAvailability.WILL_BE_ACTIVE:
      return { availability, time, text: getTimeTextInfoFrom(time) }
    case CountdownAvailability.WAS_ACTIVE:
      return { availability, time: DEFAULT_WAS_ACTIVE_TIME }
    default:
      return { availability }
  }
}
