/** Browsers open on Enter only what they know as a link themselves, with an address. */
const pressByKey = ({ key, target }: KeyboardEvent) => {
  if (key === 'Enter' && target instanceof HTMLElement && target.role === 'link' && !target.hasAttribute('href')) {
    target.click()
  }
}

export const pressLinksByKey = () => {
  // While it comes down: pressables keep it from going up again.
  document.addEventListener('keydown', pressByKey, true)
  return () => document.removeEventListener('keydown', pressByKey, true)
}
