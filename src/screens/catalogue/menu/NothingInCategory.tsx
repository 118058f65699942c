import type { IconProps } from '@/components/icons/icons'
import { IconCategory2, IconCategory2DM } from '@/components/icons/pictures'
import { Empty } from '@/components/notices/Empty'
import { useTheme } from '@/theme/useColors'

const Picture = ({ size }: IconProps) => {
  const Icon = useTheme() === 'LIGHT' ? IconCategory2 : IconCategory2DM
  return <Icon size={size} />
}

export const NothingInCategory = () => (
  <Empty title="V této kategorii nic není..." icon={Picture} action="home" buttonTitle="Vrátit se domů" />
)
