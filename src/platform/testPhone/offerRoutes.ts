/** Only the browser's tests open pages from outside. */
export const offerRoutes = (_open: (route: string, params?: object) => void) => {}
