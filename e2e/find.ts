import type { Page } from '@playwright/test'

// Finds what a customer sees, by its name: the pages below the open one stay in the document, but do not count.

export const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

export const getField = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true })

export const getTitle = (page: Page, name: string | RegExp = '') =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true })

/** A tile is a link that is named by all its texts. */
export const getLink = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).filter({ visible: true })
