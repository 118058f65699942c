import type { DescriptionInfobox } from '@/api/records/productDetail'

/** Frames and pictures of descriptions are often written without a scheme, which means nothing outside a browser. */
const addScheme = (html: string) => html.replace(/(?<!:)\/\/www\./g, 'https://www.')

/** Takes out the blank lines and the room for embedded videos that the shop's editors leave for its web site. */
export const fixSpacing = (html: string) =>
  html
    .replaceAll('<p style="text-align: center;"></p>', '')
    .replaceAll('<p></p>', '')
    .replace(/padding-bottom: \d+.?\d+%;/g, 'padding-bottom: 7%')

export const prepareDescription = (html: string) => addScheme(fixSpacing(html))

export const getInfoboxHtml = ({ text, richText }: DescriptionInfobox) =>
  richText?.source ? addScheme(richText.source) : text
