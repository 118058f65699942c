import { POPUP } from '@/core/Popup'
import { isFullFilledString } from '@/core/texts'
import { RequestFailure } from './RequestFailure'

const CODE_TEXTS: Record<number, string> = {
  1000: 'Identita není aktivní.',
  1001: 'Externí služba neposkytla všechna potřebná data.',
  1002: 'Login již existuje.',
  1003: 'E-mail použit pro jinou přihlašovací službu.',
  1004: 'Existuje více účtů se zadaným e-mailem.',
  1005: 'Nesprávný login nebo heslo.',
  1006: 'Nepodařilo se změnit označení objednávky.',
  1007: 'Nedostatečné množství volných kusů produktu.',
  1008: 'Nedostatek bodů.',
  1009: 'Cena objednávky je příliš velká pro doručení na poštu.',
  1010: 'Byla překročena maximální cena objednávky.',
  1011: 'Cena objednávky je příliš velká pro doručení přes WeDo.',
  1012: 'Nepodařilo se provést změnu objednávky.',
  1013: 'Byl překročen limit pro platbu na fakturu.',
  1014: 'Maximální velikost fotografie může být 3 MB.',
  1015: 'Maximální velikost videa může být 200 MB.',
  1016: 'Je možné odeslat maximálně 3 obrázky.',
  1017: 'Je možné přidat maximálně 1 video.',
  1018: 'Typ souboru není podporovaný.',
  1019: 'Pokus připravit objednávku, která však nemá PIN pro převzetí, k bezkontaktnímu vydání selhal.',
  1020: 'Nepodařilo se uložit přílohu reklamace.',
  1021: 'V odpovědi z Z8 nebyla nalezena odeslaná objednávka.',
  1022: 'Objednávka s tímto id již existuje.',
  1023: 'Došlo k chybnému nastavení cenové kategorie.',
  1024: 'Chyba s doručovací adresou.',
  1025: 'Účet je zmražený.',
  1026: 'Kombinace dopravy a platby není možná.',
  1027: 'Deadlock.',
  1028: 'Košík je prázdný.',
  1029: 'Košík neobsahuje prodávatelnou položku.',
  1030: 'Nastala neočekávaná chyba.',
  1031: 'Překročen maximální povolený počet kusů na objednávku.',
  1032: 'Překročen maximální celkový počet položek v košíku.',
  1033: 'Nelze snížit cenu za body a zároveň aplikovat slevový kód.',
  1034: 'Pro nakupování klubových dárků je nutné se přihlásit.',
  1035: 'Uživatel nemá povoleno utrácet body.',
  1036: 'Nedostatek bodů.',
  1037: 'Přidání dopravy zdarma za body do prázdného košíku.',
  1038: 'Doprava zdarma za body už je v košíku.',
  1039: 'Doprava zdarma už je v košíku.',
  1040: 'Nelze zakoupit ze zaměstnaneckého účtu.',
  1041: 'Neprodejný produkt.',
  1042: 'Překročen maximální povolený počet kusů na objednávku.',
  1043: 'Zvolená doprava není pro dané PSČ dostupná.',
  1044: 'Zvolenou dopravou nelze doručit do požadované země.',
  1045: 'Produkt nelze zakoupit v režimu zvýhodněné ceny.',
  1046: 'Produkt nelze zakoupit v režimu zvýhodněné ceny s aktuální cenovou hladinou uživatele.',
  1047: 'Vaše rezervace košíku právě vypršela.',
  1048: 'Recenze lze přidávat pouze na zakoupené zboží.',
}

const readField = (source: unknown, name: string): unknown =>
  typeof source === 'object' && source !== null ? Reflect.get(source, name) : undefined

const getServerText = ({ response }: RequestFailure) => {
  const message = readField(response?.data, 'message')
  if (isFullFilledString(message)) {
    return message
  }
  const code = readField(response?.data, 'code')
  const codeText = typeof code === 'number' ? CODE_TEXTS[code] : undefined
  return codeText ?? (response?.status === 429 ? POPUP.rateLimitingError : '')
}

const getOwnText = (failure: unknown) => {
  const message = readField(failure, 'message')
  return isFullFilledString(message) ? message : ''
}

/** The Czech text of any failure. It can be empty when the caller gives no default. */
export const getRequestErrorMessage = (failure: unknown, defaultText = '') =>
  (failure instanceof RequestFailure ? getServerText(failure) : getOwnText(failure)) || defaultText
