/** The page beside the application follows its theme. */
export const showThemeAround = (theme: 'LIGHT' | 'DARK') => {
  document.documentElement.classList.toggle('dark', theme === 'DARK')
}
