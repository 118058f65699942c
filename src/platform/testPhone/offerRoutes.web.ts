export { offerRoutes } from './testPhone.web'
