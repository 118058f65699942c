import type { DisablePressViewProps } from './DisablePressView.types'

// A mouse and the keyboard would get past a view that only catches touches.
export const DisablePressView = ({ children, isPressDisabled = true }: DisablePressViewProps) => (
  <div inert={isPressDisabled} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
    {children}
  </div>
)
