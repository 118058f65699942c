import { createLatePart } from '../page/createLatePart'

/** The player is large and hardly ever needed. Without its code the place of the animation stays empty. */
export const LateAnimation = createLatePart(
  async () => (await import('@/platform/motion/VectorAnimation')).VectorAnimation,
  () => null,
)
