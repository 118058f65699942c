import type { ParcelTrackingStep } from '@/api/records/order'

/** A phone has room for three steps: the ends, and between them the one that the order is at. */
export const filterOnlyEdgesAndMaxOneInMiddle = (steps: ParcelTrackingStep[]): ParcelTrackingStep[] => {
  if (steps.length < 4) {
    return steps
  }
  const between = steps.slice(1, -1)
  const middle = between.find(({ current }) => current) ?? between[1]
  return [steps[0], middle, steps.at(-1)].filter((step) => step !== undefined)
}
