import { ALL_THEMES, type ColorTable, type ColorToken } from './colorTokens'
import { colors } from './tokens'

const toLinear = (channel: number) => (channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4)

const getLuminance = (color: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) =>
    toLinear(Number.parseInt(color.slice(at, at + 2), 16) / 255),
  )
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

const getContrast = (...pair: [string, string]) => {
  const [darker = 0, lighter = 0] = pair.map(getLuminance).sort((a, b) => a - b)
  return (lighter + 0.05) / (darker + 0.05)
}

const GROUNDS_AND_TEXTS: [ground: ColorToken, ...texts: ColorToken[]][] = [
  [
    'background-primary',
    'text-actionPrice',
    'text-timeline-red',
    'text-timeline-green',
    'text-timeline-black',
    'text-discussion-userDate',
    'text-discussion-noComments',
    'text-discussion-product',
    'text-price-history-inactive',
    'text-params',
    'text-note',
    'text-order-pin',
    'text-plim-article-type',
    'text-pickupPoints-address',
    'text-pickupPoints-price',
    'text-pickupPoints-price-free',
    'text-ProductDetailPriceAndCta-AdditionalInfo',
    'text-ProductDetailPriceAndCta-unavailable',
    'text-ProductPrice-percentage',
    'text-techQuestions-productCode',
    'background-parcelTracking',
    'filter-pill-text',
    'filter-pill-border-active',
    'unknown-delivery-text',
  ],
  [
    'background-productTile',
    'text-productTile-AdditionalInfo',
    'text-productTile-AdditionalInfo-secondary',
    'text-productTile-actionPrice',
  ],
  ['background-quaternary', 'search-text', 'search-input-placeholder'],
  ['background-SearchButton', 'text-SearchButton', 'icon-SearchButton'],
  ['background-menuItem', 'text-menuItem'],
  ['background-badgePicker', 'text-badgePicker'],
  ['background-badgePicker-active', 'text-badgePicker-active'],
  ['background-button-primary', 'text-badgePicker-active', 'button-text-primary'],
  ['background-badge-quaternary', 'text-secondary'],
  ['background-badge-secondary', 'text-badge-primary'],
  ['background-box-secondary', 'text-box-secondary', 'text-box-secondary-link'],
  ['background-note', 'text-note'],
  ['background-bonusClubHeader', 'text-primary'],
  ['background-discussion-deleted-comment', 'text-discussion-deleted-comment'],
  ['backgroud-warning-box', 'text-discussion-deleted-comment'],
  ['background-pickupPointsCard-disabled', 'text-pickupPoints-disabled'],
  ['background-productDetailDiscount-box', 'text-primary'],
  ['background-productDetailDiscount-code', 'text-productDetailDiscount-code'],
  ['background-voucher-lowerPart', 'text-primary', 'text-link', 'icon-voucher-active', 'text-timeline-red'],
  [
    'order-contactless-list-header',
    'text-contactless-header-preparing',
    'text-contactless-header-pickup',
    'text-timeline-black',
    'text-timeline-blue',
    'text-timeline-green',
    'text-timeline-red',
  ],
  ['background-last-searched', 'text-primary'],
  ['background-subcategory-tile', 'text-primary'],
  ['background-tag', 'text-primary'],
  ['compare-line', 'text-primary'],
  ['yellowbox-background', 'text-primary'],
  ['backgroundProductDetailFooter', 'textProductDetailFooter-primary', 'textProductDetailFooter-secondary'],
  ['buttonBackgroundProductDetailFooter', 'buttonTextProductDetailFooter'],
]

const GROUNDS_OF_WHITE_TEXT: ColorToken[] = [
  'filter-pill-background',
  'button-sell',
  'background-MenuItemBadge',
  'background-button-compare',
  'background-homepage-carousel-non-saleable',
]

const findUnreadable = (table: ColorTable) => [
  ...GROUNDS_AND_TEXTS.flatMap(([ground, ...texts]) =>
    texts.filter((text) => !(getContrast(table[ground], table[text]) >= 4.5)).map((text) => `${text} on ${ground}`),
  ),
  ...GROUNDS_OF_WHITE_TEXT.filter((ground) => !(getContrast(table[ground], colors.white) >= 4.5)),
]

test('every text can be read on its ground in both themes', () => {
  expect(ALL_THEMES.map(findUnreadable)).toEqual([[], []])
})
