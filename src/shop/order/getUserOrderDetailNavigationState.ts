/**
 * An order opened from elsewhere has the order list and the account home below it. With fixed keys, the navigation keeps
 * these two pages when another order is opened.
 */
export const getUserOrderDetailNavigationState = (id: string) => ({
  routes: [
    { name: 'UserRyx', key: 'UserRyx-5IxLQD7nsBT6RLhQhu-D0' },
    { name: 'Orders', key: 'Orders-ZU6eWXOgSyGk-hxTBJhRH' },
    { name: 'OrderDetail', params: { order: { id } } },
  ],
})
