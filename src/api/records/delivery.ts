import type { PagedResponse } from '../paging'
import type { PriceAmount } from './money'

export type DeliveryType = {
  id: number
  name: string
  price: number
  time: string
}

export type DeliveryTypesResponse = {
  subDeliveryGroups: { regionCode: string; subDeliveryTypes: DeliveryType[] }[]
}

export type PayType = {
  id: string
  /** One id can come with several codes: only the pair identifies a payment type. */
  paymentCode: string
  name: string
  price?: number
}

export type PostOffice = {
  id: string
  name: string
  street: string
}

export type PostOfficesResponse = {
  items: PostOffice[]
}

export type PickupPointType = 'RYX' | 'ULOZENKA' | 'WEDOBOX' | 'ZASILKOVNA'

export type PickupPointOpeningDay = {
  /** 0 is Monday. */
  dayOfWeek: number
  morningOpeningHours: string | null
  afternoonOpeningHours: string | null
  dayName: string
  relativeDayName: string
}

export type Coordinates = {
  latitude: number
  longitude: number
}

export type PickupPoint = {
  id: string
  type: PickupPointType
  title: string
  address: string
  /** Kilometres with a decimal comma. */
  distance: string
  price: PriceAmount
  unavailable: boolean
  availability: string
  temporarilyClosed: boolean
  serviceList: { title: string; css: string }[]
  photos: string[]
  openingHours: {
    openingHours: PickupPointOpeningDay[]
    shiftedOpeningHours: PickupPointOpeningDay[]
  }
  /** The delivery id of this point's network. */
  transportTypeGroupId: number
  coordinates: Coordinates
  favorite: boolean
}

export type PickupPointsFilter = {
  title: string
  type: PickupPointType
  selected: boolean
  count: number
  enabled: boolean
  disabledMessage: string
  availability: string
  icon: string
}

export type PickupPointsBody = {
  selectedFilters?: string[]
  coordinates?: Coordinates
}

export type PickupPointsPage = PagedResponse<PickupPoint, PickupPointsFilter[]>

export type PickupPointSuggestion = Coordinates & {
  suggestFirstRow: string
  municipality: string
  district: string
}

export type PickupPointCoordinates = Coordinates & { id: string }

/** The places of each network; the shop's own stores and its franchise stores come under keys of their own. */
export type PickupPointsCoordinates = Record<string, PickupPointCoordinates[]>
