/** Stands for the shop's own address in its records, until an answer is sent. */
export const OWN_HOST = 'https://ryxshop.invalid'
