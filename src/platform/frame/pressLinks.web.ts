/** Browsers open on Enter only what they know as a link themselves, with an address. */
const pressByKey = ({ key, target }: KeyboardEvent) => {
  if (key === 'Enter' && target instanceof HTMLElement && target.role === 'link' && !target.hasAttribute('href')) {
    target.click()
  }
}

export const pressLinksByKey = () => {
  // In the capture phase, because pressables stop the event on its way up.
  document.addEventListener('keydown', pressByKey, true)
  return () => document.removeEventListener('keydown', pressByKey, true)
}
