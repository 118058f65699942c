// Browsers have a name of their own for it, which the type of a phone's field does not know.
export const TOWN_AUTOFILL = 'address-level2' as 'postal-address-locality'
