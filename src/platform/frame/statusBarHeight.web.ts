const measure = () => {
  const probe = document.createElement('div')
  probe.style.height = 'env(safe-area-inset-top)'
  document.body.append(probe)
  const height = probe.offsetHeight
  probe.remove()
  return height
}

export const STATUS_BAR_HEIGHT = measure()
