/** An address as logs and measurements may know it: without queries and without the words that customers have typed. */
export const getLoggedUrl = (url: string) =>
  url.replace(/\?.*/, '').replace(/\/(delivery|insurance)\/[^/]+$/, '/$1/:searchText')
