/** The menu's entry for the current sales; it stands among ordinary categories and is known by its name alone. */
export const CATEGORY_SALES_TITLE_NAME = 'Akce RYX'
