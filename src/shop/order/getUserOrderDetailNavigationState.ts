/** An order opened from elsewhere has the order list and the account home below it. */
export const getUserOrderDetailNavigationState = (id: string) => ({
  routes: [{ name: 'UserRyx' }, { name: 'Orders' }, { name: 'OrderDetail', params: { order: { id } } }],
})
