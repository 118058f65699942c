// Most customers go here first, so these pages come with the application itself.

export { CategoryFilterListPage } from './filters/CategoryFilterListPage'
export { CategoryFilterPage } from './filters/CategoryFilterPage'
export { CategoryPage } from './listing/CategoryPage'
export { CategorySalesProductsPage } from './listing/CategorySalesProductsPage'
export { CategoryDetailPage } from './menu/CategoryDetailPage'
export { CategorySalesMenuPage } from './menu/CategorySalesMenuPage'
export { RedMenuPage } from './menu/RedMenuPage'
