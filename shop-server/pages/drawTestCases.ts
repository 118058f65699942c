import { html } from 'hono/html'
import type { Catalogue } from '../catalogue/Catalogue.ts'

/** The list on the web site, which the staff's tools of the application lead to. */
export const drawTestCases = ({ sample, products }: Catalogue) => html`<!doctype html>
  <html lang="cs">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>Test cases</title>
    <body style="font: 16px system-ui, sans-serif; margin: 2em auto; max-width: 40em; padding: 0 1em">
      ${sample.testCases.map(
        ({ title, productIds }) =>
          html`<h2>${title}</h2>
            <ul>
              ${productIds.map((id) => html`<li>${products.get(id)?.item.name} (${id})</li>`)}
            </ul>`,
      )}
    </body>
  </html>`
