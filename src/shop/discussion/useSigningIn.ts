import { useOpenAbove } from '@/components/page/useOpenAbove'
import type { SignInNavigationParams } from '@/navigation/routes'

/** Covers the page with the sign-in, which leads back to it unless another target is given. */
export const useSigningIn = (target?: SignInNavigationParams) => {
  const openAbove = useOpenAbove()
  return () => openAbove('RootSignIn', target)
}
