const SECOND = 1000

/** An answer can be on its way for half a minute, or come out of a cache. */
const TOLERANCE = 120 * SECOND

/** How far the phone's clock goes ahead of the shop's. */
let lead = 0

/** Now, by the clock that offers, reservations, orders and signatures go by. The phone's own can be wrong. */
export const getShopTime = () => Date.now() - lead

/** Takes the headers of an answer. A wrong date is corrected by the next answer. */
export const noteShopTime = ({ date = '', age = '0' }: Record<string, string>) => {
  const difference = getShopTime() - Date.parse(date) - Number(age) * SECOND
  // A date that is missing or cannot be read differs by no number.
  if (Math.abs(difference) > TOLERANCE) {
    lead += difference
  }
}
