const SCHEMES = ['http', 'https', 'tel', 'mailto', 'maps', 'geo', 'market', 'itms-apps']

/** Addresses come from the server and its HTML too; "javascript:", "data:", "intent:" and the like never reach the system. */
export const isOpenableUrl = (url: string) => SCHEMES.includes(/^([a-z-]+):/i.exec(url)?.[1]?.toLowerCase() ?? '')
export const isWebUrl = (url: string) => /^https?:\/\//i.test(url)
