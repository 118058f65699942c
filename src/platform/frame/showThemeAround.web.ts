/** The page beside the application, and the browser's own scroll bars, follow its theme. */
export const showThemeAround = (theme: 'LIGHT' | 'DARK') => {
  document.documentElement.classList.toggle('dark', theme === 'DARK')
}
