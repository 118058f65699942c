/** Only a browser shows a page's name outside the page. */
export const nameDocument = (_title: string) => {}
