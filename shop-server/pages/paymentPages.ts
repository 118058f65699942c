import { Hono } from 'hono'
import { html } from 'hono/html'
import type { OrderRecord } from '@/api/records/order'
import type { Environment } from '../Environment.ts'
import { readOrder } from '../orders/orders.ts'
import { OWN_HOST } from '../ownHost.ts'

/** A transfer reaches the shop after so many milliseconds. */
const TRANSFER_TIME = 5 * 60_000

/** The address that stands for the payment gateway: the customer pays there by one press. */
export const getPaymentUrl = (environment: Environment, orderNumber: string) =>
  `${OWN_HOST}/${environment.name}/payment/${orderNumber}`

const findOrder = ({ orders }: Environment, orderNumber: string) =>
  orders.find(({ record }) => record.orderNumber === orderNumber)

const drawPage = (content: unknown) => html`<!doctype html>
<html lang="cs">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Platební brána</title>
    <style>
      body { font: 18px system-ui, sans-serif; margin: 15vh auto; max-width: 22em; padding: 0 1em; text-align: center }
      button { background: #1a7f37; border: 0; border-radius: 6px; color: #fff; font: inherit; padding: 0.8em 2em }
      button[value="no"] { background: #b3261e }
      form { display: grid; gap: 1em }
    </style>
  </head>
  <body>
    ${content}
  </body>
</html>`

const drawPayment = ({ orderNumber, price = 0 }: OrderRecord, note = '') =>
  drawPage(
    html`<h1>Platba kartou</h1><p>Objednávka ${orderNumber}<br />${Math.round(price).toLocaleString('cs-CZ')} Kč</p>
      <p role="status">${note}</p>
      <form method="post">
        <button>Zaplatit</button>
        <button name="bank" value="later">Převést z účtu, dorazí později</button>
        <button name="bank" value="no">Zamítnout</button>
      </form>`,
  )

/** The customer plays the bank as well, and decides whether it accepts the card. */
export const createPaymentPages = () =>
  new Hono<{ Bindings: { environment: Environment } }>({
    getPath: (request) => new URL(request.url).pathname.replace(/^.*?\/payment/, ''),
  })
    .get('/:orderNumber', (c) => {
      const { environment } = c.env
      const order = findOrder(environment, c.req.param('orderNumber'))
      if (!order) {
        return c.html(drawPage(html`<p>Tuto platbu neznáme.</p>`), 404)
      }
      const { orderNumber, paymentUrl, canceled } = readOrder(order, environment.now())
      return c.html(
        paymentUrl
          ? drawPayment(order.record)
          : drawPage(
              html`<h1>${canceled ? 'Zrušeno' : 'Zaplaceno'}</h1>
                <p>Objednávku ${orderNumber} už není třeba platit. Můžete se vrátit do obchodu.</p>`,
            ),
      )
    })
    .post('/:orderNumber', async (c) => {
      const { environment } = c.env
      const order = findOrder(environment, c.req.param('orderNumber'))
      const { bank } = await c.req.parseBody()
      if (order && bank === 'no') {
        return c.html(drawPayment(order.record, 'Banka platbu zamítla. Zkuste to znovu.'))
      }
      if (order && readOrder(order, environment.now()).paymentUrl) {
        order.paidFrom = environment.now() + (bank === 'later' ? TRANSFER_TIME : 0)
        order.record.paymentUrl = null
      }
      return c.redirect(c.req.url, 303)
    })
