/** The countries that the shop delivers to, by the server's ids. */
export const COUNTRIES = {
  '0': { label: 'Česká republika' },
  '35': { label: 'Slovensko' },
}

export const isCountryType = (countryId: string): countryId is keyof typeof COUNTRIES =>
  Object.hasOwn(COUNTRIES, countryId)

export const getCountryName = (countryId: string) => COUNTRIES[isCountryType(countryId) ? countryId : '0'].label
