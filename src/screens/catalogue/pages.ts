// Most customers go here first, so these pages come with the application itself.
export { CategoryDetailPage } from './CategoryDetailPage'
export { CategoryFilterListPage } from './CategoryFilterListPage'
export { CategoryFilterPage } from './CategoryFilterPage'
export { CategoryPage } from './CategoryPage'
export { CategorySalesMenuPage } from './CategorySalesMenuPage'
export { CategorySalesProductsPage } from './CategorySalesProductsPage'
export { RedMenuPage } from './RedMenuPage'
