/** The name of a town's field for the autofill service. */
export const TOWN_AUTOFILL = 'postal-address-locality'
