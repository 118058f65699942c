/** In pixels. A mouse that has moved less has pressed, not pulled. */
const SHORTEST_PULL = 6
/** How long a thrown row goes on at its speed, in milliseconds. */
const THROW = 400

const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(element).overflowX)

const findRow = (element: Element | null): HTMLElement | null =>
  element instanceof HTMLElement && isRow(element) ? element : element && findRow(element.parentElement)

/** Where the row comes to rest: a row of pages only at the beginning of one. */
const getRest = (row: HTMLElement, left: number) => {
  const pages = [...(row.firstElementChild?.children ?? [])].filter(
    (child): child is HTMLElement => child instanceof HTMLElement && getComputedStyle(child).scrollSnapAlign !== 'none',
  )
  const padding = Number.parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0
  const rests = pages.map(({ offsetLeft }) => offsetLeft - padding)
  return rests.toSorted((a, b) => Math.abs(a - left) - Math.abs(b - left))[0] ?? left
}

const prevent = (event: Event) => {
  event.preventDefault()
  event.stopPropagation()
}

const pull = (row: HTMLElement, { clientX: startX }: PointerEvent) => {
  const startLeft = row.scrollLeft
  const end = new AbortController()
  const listen = (type: string, listener: (event: PointerEvent) => void) =>
    document.addEventListener(type, listener as EventListener, { capture: true, signal: end.signal })
  let isPulled = false
  let last = { x: startX, time: 0, speed: 0 }

  // Otherwise the browser would drag the picture or mark the texts.
  listen('dragstart', prevent)
  listen('selectstart', prevent)
  listen('pointermove', ({ clientX, timeStamp }) => {
    isPulled ||= Math.abs(clientX - startX) > SHORTEST_PULL
    if (!isPulled) return
    row.style.scrollSnapType = 'none'
    row.scrollLeft = startLeft + startX - clientX
    last = { x: clientX, time: timeStamp, speed: (last.x - clientX) / Math.max(1, timeStamp - last.time) }
  })
  const release = ({ timeStamp }: PointerEvent) => {
    end.abort()
    if (!isPulled) return
    document.addEventListener('click', prevent, { capture: true, once: true })
    setTimeout(() => document.removeEventListener('click', prevent, { capture: true }))
    const speed = timeStamp - last.time < 50 ? last.speed : 0
    const way = row.scrollLeft + speed * THROW - startLeft
    // After a quick pull, too, the row moves by one width at most, so that nothing is passed unseen.
    const seenWay = Math.max(-row.clientWidth, Math.min(way, row.clientWidth))
    // Not `scrollTo`, which React Native Web replaces by one of its own.
    row.scroll({ left: getRest(row, startLeft + seenWay), behavior: 'smooth' })
    // While the row still moves, its snapping would pull it elsewhere. Not every browser reports the end of the movement.
    const giveSnappingBack = (lastLeft?: number) => {
      if (row.scrollLeft === lastLeft) row.style.removeProperty('scroll-snap-type')
      else setTimeout(giveSnappingBack, 200, row.scrollLeft)
    }
    giveSnappingBack()
  }
  listen('pointerup', release)
  listen('pointercancel', release)
}

/** What a finger swipes sideways can be pulled with a mouse too. */
export const pullRowsWithMouse = () => {
  const start = (event: PointerEvent) => {
    const target = event.target as Element
    if (event.pointerType !== 'mouse' || event.button !== 0 || target.closest('input, textarea, [role=slider]')) return
    const row = findRow(target)
    if (row) pull(row, event)
  }
  document.addEventListener('pointerdown', start, true)
  return () => document.removeEventListener('pointerdown', start, true)
}
