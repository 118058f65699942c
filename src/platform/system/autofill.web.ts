// Browsers have another name for a town's field, which the type of a phone's field does not know.
export const TOWN_AUTOFILL = 'address-level2' as 'postal-address-locality'
