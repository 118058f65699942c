const STILL_TIME = 1000
const MOVES = ['scroll', 'pointerdown', 'click', 'keydown']

/** Runs work that can wait once the customer has rested for a moment: it would hold up a scrolling page, or one that opens. */
export const whenIdle = (work: () => void) => {
  let timer: ReturnType<typeof setTimeout>

  const callOff = () => {
    clearTimeout(timer)
    for (const move of MOVES) document.removeEventListener(move, wait, true)
  }
  const run = () => {
    callOff()
    work()
  }
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(run, STILL_TIME)
  }
  for (const move of MOVES) document.addEventListener(move, wait, true)
  wait()
  return callOff
}
