/** A phone has nothing around the application. */
export const showThemeAround = (_theme: 'LIGHT' | 'DARK') => {}
