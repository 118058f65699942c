import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type { CartItem, CartRecord, CartUpdateItem } from '@/api/records/cart'
import { noop, sleep } from '@/core/presence'
import { CART_ITEM_CHANGER } from './cartChanges'
import { getCountForProduct } from './cartLines'
import { createCartWriter, showCart } from './createCartWriter'

const { INC, DEC, NUL, NOOP } = CART_ITEM_CHANGER
const SECOND = 1000

type Counts = Record<string, number>
type Mood = 'GOOD' | 'REFUSING' | 'SILENT'

const toRecord = (counts: Counts): CartRecord => ({
  items: Object.entries(counts).map(
    // Prices have a test of their own.
    ([id, count]) => ({ product: { id }, count, prices: { totalPrice: {} } }) as unknown as CartItem,
  ),
  ...({ summaryPriceIncludingDiscount: {} } as CartRecord),
})

const toCounts = (record?: CartRecord): Counts =>
  Object.fromEntries(
    record?.items?.filter(({ count }) => count > 0).map(({ product, count }) => [product.id, count]) ?? [],
  )

/** A shop that answers after half a second, and the one record that all readers share. */
const open = (counts: Counts, isRead = true) => {
  const shop = {
    counts,
    sent: [] as string[],
    reads: 0,
    write: 'GOOD' as Mood,
    read: 'GOOD' as Mood,
    lost: 0,
  }
  let shared = isRead ? toRecord(counts) : undefined

  const answer = async (mood: Mood) => {
    // The network gives a silent shop up after half a minute.
    await sleep(mood === 'SILENT' ? 30 * SECOND : SECOND / 2)
    if (mood !== 'GOOD') throw new Error('Vyprodáno.')
  }
  const send = async ({ data }: Pick<RequestApiDef, 'data'>) => {
    const lines = data as CartUpdateItem[]
    shop.sent.push(lines.map(({ productId, count }) => `${productId} ${count}`).join(', '))
    await answer(shop.write)
    shop.counts = toCounts(
      toRecord({ ...shop.counts, ...Object.fromEntries(lines.map((line) => [line.productId, line.count])) }),
    )
    return undefined
  }
  const writer = createCartWriter({
    getRecord: () => shared,
    setRecord: (record) => {
      shared = record
    },
    readRecord: async () => {
      shop.reads += 1
      await answer(shop.read)
      return toRecord(shop.counts)
    },
    send,
    onEmptied: noop,
    onLostChanges: () => {
      shop.lost += 1
    },
    onUnread: noop,
  })

  return {
    shop,
    writer,
    press: (productId: string, changer = INC) => writer.change({ productId, changer }),
    /** The add button of a tile. */
    add: (productId: string) =>
      writer.write(async (turn) => {
        const count = getCountForProduct((await turn.getRecord()).items, productId) + 1
        await turn.send(REQUEST_API.UPDATE_CART([{ productId, count }]))
      }),
    /** The basket is read again in its period. */
    arrive: (next: Counts) => {
      shared = toRecord(next)
    },
    getShown: () => toCounts(shared && showCart(shared, writer.getUnsent())),
  }
}

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('shows presses at once and sends a burst of them as one write, a second after the last', async () => {
  const { shop, press, getShown, writer } = open({ phone: 2, cable: 1 })
  for (const _press of [1, 2, 3]) {
    press('phone')
    await pass(0.9 * SECOND)
  }
  press('cable', DEC)
  press('cable', DEC)
  expect(getShown()).toEqual({ phone: 5 })
  await pass(0.9 * SECOND)
  expect(shop.sent).toEqual([])

  await pass(2 * SECOND)
  expect(shop).toMatchObject({ sent: ['phone 5, cable 0'], reads: 1, counts: { phone: 5 } })
  expect(getShown()).toEqual({ phone: 5 })
  expect(writer.isBusy()).toBe(false)
})

it.each<{ what: string; act: (basket: ReturnType<typeof open>) => unknown; sent: string[]; counts: Counts }>([
  {
    what: 'two buttons for one product are pressed together',
    act: ({ add }) => Promise.all([add('phone'), add('phone')]),
    sent: ['phone 3', 'phone 4'],
    counts: { phone: 4, cable: 1 },
  },
  {
    what: 'two buttons add a product that is not in the basket',
    act: ({ add }) => Promise.all([add('lamp'), add('lamp')]),
    sent: ['lamp 1', 'lamp 2'],
    counts: { phone: 2, cable: 1, lamp: 2 },
  },
  {
    what: 'a product is added while a press on its stepper waits',
    act: ({ press, add }) => [press('phone'), add('phone')],
    sent: ['phone 3', 'phone 4'],
    counts: { phone: 4, cable: 1 },
  },
  {
    what: 'the stepper is pressed while the product is being added',
    act: async ({ press, add }) => {
      void add('phone')
      await pass(100)
      press('phone')
    },
    sent: ['phone 3', 'phone 4'],
    counts: { phone: 4, cable: 1 },
  },
  {
    what: 'something else is added while a removal waits',
    act: ({ press, add }) => [press('phone', NUL), add('lamp')],
    sent: ['phone 0', 'lamp 1'],
    counts: { cable: 1, lamp: 1 },
  },
  {
    what: 'the basket is read again, changed elsewhere, before a press is sent',
    act: async ({ shop, press, arrive }) => {
      press('phone')
      await pass(100)
      shop.counts = { phone: 2, cable: 7 }
      arrive(shop.counts)
      press('phone')
    },
    sent: ['phone 4'],
    counts: { phone: 4, cable: 7 },
  },
])('loses nothing when $what', async ({ act, sent, counts }) => {
  const basket = open({ phone: 2, cable: 1 })
  void act(basket)
  await pass(10 * SECOND)
  expect(basket.shop).toMatchObject({ sent, counts, lost: 0 })
  expect(basket.getShown()).toEqual(counts)
})

it('does not read the basket between a press that is being sent and a newer one', async () => {
  const { shop, press, getShown, writer } = open({ phone: 2 })
  press('phone')
  await pass(1.2 * SECOND)
  press('phone')
  expect(getShown()).toEqual({ phone: 4 })
  await pass(0.9 * SECOND)
  expect(shop).toMatchObject({ sent: ['phone 3'], reads: 0 })
  expect(writer.isBusy()).toBe(true)
  expect(getShown()).toEqual({ phone: 4 })

  await pass(2 * SECOND)
  expect(shop).toMatchObject({ sent: ['phone 3', 'phone 4'], reads: 1 })
  expect(writer.isBusy()).toBe(false)
})

it('goes back to the counts of the shop when it refuses, and keeps the presses that came later', async () => {
  const { shop, press, getShown } = open({ phone: 2, cable: 1 })
  shop.write = 'REFUSING'
  press('phone')
  await pass(1.2 * SECOND)
  shop.write = 'GOOD'
  press('cable')
  await pass(1 * SECOND)
  expect(shop.lost).toBe(1)
  expect(getShown()).toEqual({ phone: 2, cable: 2 })
  await pass(5 * SECOND)
  expect(shop).toMatchObject({ sent: ['phone 3', 'cable 2'], counts: { phone: 2, cable: 2 }, lost: 1 })
})

it('goes on with the next writes when one got no answer', async () => {
  const { shop, press, add, writer } = open({ phone: 2 })
  shop.write = 'SILENT'
  press('phone')
  const added = add('lamp')
  await pass(20 * SECOND)
  expect(shop.sent).toEqual(['phone 3'])
  shop.write = 'GOOD'
  await pass(20 * SECOND)
  await added
  expect(shop).toMatchObject({ sent: ['phone 3', 'lamp 1'], lost: 1 })
  expect(writer.isBusy()).toBe(false)
})

describe('a basket that cannot be read', () => {
  it('is read before a product is added to it', async () => {
    const { shop, add, press } = open({ phone: 3 }, false)
    expect(press('phone')).toBeUndefined()
    void add('phone')
    await pass(5 * SECOND)
    expect(shop.counts).toEqual({ phone: 4 })

    const unread = open({ phone: 3 }, false)
    unread.shop.read = 'REFUSING'
    const added = expect(unread.add('phone')).rejects.toThrow()
    await pass(5 * SECOND)
    await added
    expect(unread.shop.sent).toEqual([])
  })

  it('does not report an accepted write as failed, and the next one counts from what the shop has', async () => {
    const { shop, add, press, getShown } = open({ phone: 2 })
    shop.read = 'REFUSING'
    const added = add('phone')
    await pass(2 * SECOND)
    await added
    shop.read = 'GOOD'
    press('phone')
    await pass(5 * SECOND)
    expect(shop.sent).toEqual(['phone 3', 'phone 4'])

    shop.read = 'REFUSING'
    press('phone')
    await pass(5 * SECOND)
    expect(shop.lost).toBe(0)
    expect(getShown()).toEqual({ phone: 5 })
  })
})

it('goes on showing the sent count when a reading from before the write ends meanwhile', async () => {
  const { press, arrive, getShown } = open({ phone: 2 })
  press('phone')
  await pass(1.2 * SECOND)
  arrive({ phone: 2 })
  await pass(0.5 * SECOND)
  expect(getShown()).toEqual({ phone: 3 })
})

it('does not show the next customer what the former one has sent', async () => {
  const { shop, writer, press, arrive, getShown } = open({ phone: 2 })
  press('phone')
  await pass(1.2 * SECOND)
  shop.read = 'SILENT'
  writer.cancelAll('')
  arrive({ book: 1 })
  await pass(SECOND)
  expect(getShown()).toEqual({ book: 1 })
})

it('moves the pieces of a sold-out offer to the linked product and keeps all other lines', async () => {
  const { shop, writer, getShown, press } = open({ offer: 2, phone: 1, cable: 1 })
  const replaced = { product: { id: 'offer', linkedProductId: 'phone' }, count: 2 } as CartItem
  press('cable')
  // The second press comes before the line has left the screen.
  writer.change({ productId: 'phone', changer: NOOP, replaced })
  writer.change({ productId: 'phone', changer: NOOP, replaced })
  expect(getShown()).toEqual({ phone: 3, cable: 2 })
  await pass(5 * SECOND)
  expect(shop).toMatchObject({ sent: ['offer 0, phone 3, cable 2'], counts: { phone: 3, cable: 2 } })
})

it('sends nothing more after a cancellation, not even the next step of a write under way', async () => {
  const { shop, writer, press, add } = open({ phone: 2 })
  const steps = writer.write(async ({ send }) => {
    await send(REQUEST_API.UPDATE_CART([{ productId: 'set', count: 0 }]))
    await send(REQUEST_API.UPDATE_CART([{ productId: 'set', count: 1 }]))
  })
  const writes = [steps, add('lamp')]
  press('phone')
  await pass(100)
  writer.cancelAll('Chyba')
  expect(await Promise.allSettled(writes)).toMatchObject(writes.map(() => ({ reason: { message: 'Chyba' } })))
  await pass(5 * SECOND)
  expect(shop).toMatchObject({ sent: ['set 0'], counts: { phone: 2 }, lost: 1 })
  expect(writer.isBusy()).toBe(false)
})

it('does not let a customer wait for a write of the former one', async () => {
  const { shop, writer, press, add, arrive, getShown } = open({ phone: 2 })
  shop.write = 'SILENT'
  press('phone')
  await pass(2 * SECOND)
  writer.cancelAll('')
  expect(writer.isBusy()).toBe(false)

  shop.write = 'GOOD'
  shop.counts = { book: 1 }
  arrive(shop.counts)
  void add('book')
  await pass(2 * SECOND)
  expect(shop.sent).toEqual(['phone 3', 'book 2'])
  expect(getShown()).toEqual({ book: 2 })
})

it('renews the reservation with an empty update, or with the presses that wait anyway', async () => {
  const { shop, writer, press } = open({ phone: 2 })
  const renewed = writer.renew()
  await pass(0.9 * SECOND)
  expect(shop.sent).toEqual([])
  await pass(2 * SECOND)
  await renewed
  expect(shop).toMatchObject({ sent: [''], reads: 1 })

  press('phone')
  void writer.renew()
  await pass(5 * SECOND)
  expect(shop.sent).toEqual(['', 'phone 3'])
})

it.each([
  { write: 'GOOD', isSettled: true },
  { write: 'REFUSING', isSettled: false },
] as const)('tells the order whether the shop knows of every press when it is $write', async ({ write, isSettled }) => {
  const { shop, writer, press } = open({ phone: 2 })
  shop.write = write
  press('phone')
  const settled = writer.settle()
  await pass(SECOND)
  expect(shop.sent).toEqual(['phone 3'])
  expect(await settled).toBe(isSettled)
  expect(await writer.settle()).toBe(true)
})
