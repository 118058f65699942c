import { toast } from '@/platform/dialogs/toast'

/** The fixed toast texts. */
export const POPUP = {
  createListError: 'Seznam se nepodařilo uložit.',
  addToListError: 'Produkt se nepodařilo přidat do seznamu.',
  changeListVisibilityError: 'Nepodařilo se změnit viditelnost seznamu.',
  deleteAccountSuccess: 'Na základě požadavku jsme vám smazali účet a odhlásili z aplikace.',
  deleteAccountError: 'Smazání účtu se nepodařilo.',
  changeAvatar: 'Nepodařilo se změnit avatar.',
  appleSignInError: 'Chyba při přihlašování přes Apple.',
  appleSignInCancelled: 'Zrušení přihlašování přes Apple.',
  facebookSignInError: 'Chyba při přihlašování přes Facebook.',
  facebookSignInCancelled: 'Zrušení přihlašování přes Facebook.',
  gmailSignInError: 'Chyba při přihlašování přes Gmail.',
  gmailSignInCancelled: 'Zrušení přihlašování přes Gmail.',
  mojeIdSignInError: 'Chyba při přihlašování přes MojeID.',
  incrementFromCartError: 'U této položky již nelze navýšit počet',
  updateFromCartError: 'Při upravování položek v košíku nastala chyba.',
  addDiscountError: 'Chybný nebo neaktivní kód.',
  newReviewAdd: 'Přidána nová recenze.',
  createReviewError: 'Chyba při tvorbě recenze.',
  missingOrderNumber: 'Chybí číslo objednávky.',
  cancelOrderError: 'Chyba při zrušení objednávky.',
  editOrderSuccess: 'Objednávka byla upravena.',
  editOrderError: 'Chyba při editaci objednávky.',
  successNotificationHandleContactlessPickup: 'Zrychlený výdej se připravuje.',
  updateBillingAddress: 'Aktualizace registračních údajů',
  addDeliveryAddress: 'Přidána doručovací adresa',
  updateDeliveryAddress: 'Aktualizace doručovací adresy',
  removeAddressError: 'Odebrání adres selhalo.',
  updateReviewSuccess: 'Recenze byla upravena.',
  updateReviewError: 'Chyba při editaci recenze.',
  removeReviewError: 'Odebrání recenze selhalo.',
  shareError: 'Při sdílení nastala chyba.',
  copyInstantDiscountCode: 'Kód byl vložen do schránky.',
  createWatchDogError: 'Chyba při zpracování požadavku.',
  removeWatchDogError: 'Chyba při zpracování požadavku.',
  autoLogoutMessage: 'Byli jste automaticky odhlášeni.',
  rateLimitingError: 'Příliš mnoho požadavků. Zkuste, prosím, akci opakovat po 60 sekundách.',
  networkError: 'Chyba připojení',
  authError: 'Autorizovaný požadavek selhal',
  createComplaintError: 'Nepodařilo se založit reklamaci.',
  removeCompareProductError: 'Nepodařilo se odebrat položku z porovnání.',

  // Unused so far.
  singInError: 'Přihlášení se nezdařilo.',
  logoutError: 'Chyba při odhlašování.',
  addToCart: 'Přidána položka do košíku.',
  updateCart: 'Aktualizace produktů v košíku.',
  addNewToCart: 'Přidána nová položka do košíku.',
  removeFromCart: 'Odebrána položka z košíku.',
  savingChangesError: 'Nepodařilo se uložit změny.',
  createWatchDogErrorPriceNotNumber: 'Cena musí být číslo.',
}

export const Popup = {
  text: POPUP,
  /** Shows no empty text: that is the error of `UNHEARD`, for a customer who has left. */
  show: (text: string, duration?: string) => {
    if (text) toast.show(text, duration === 'LONG' ? 'LONG' : 'SHORT')
  },
}
