// One module, so that the browser loads the whole way from the menu to a filtered listing at once.
export { CategoryDetailPage } from './CategoryDetailPage'
export { CategoryFilterListPage } from './CategoryFilterListPage'
export { CategoryFilterPage } from './CategoryFilterPage'
export { CategoryPage } from './CategoryPage'
export { CategorySalesMenuPage } from './CategorySalesMenuPage'
export { CategorySalesProductsPage } from './CategorySalesProductsPage'
export { RedMenuPage } from './RedMenuPage'
