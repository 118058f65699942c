export type ShopTypeVariantType = 'RYX_STORE' | 'FRANCHISE' | 'ULOZENKA' | 'ZASILKOVNA'

export type ShopOpenHour = {
  /** 0 is Monday. */
  dayOfWeek: number
  /** Hours such as "09:00 - 17:00", or "zavřeno". */
  value: string
}

export type ShopOpenHourChange = {
  /** An ISO date, or one written "24. 12. 2026". */
  date: string
  /** 1 is Monday, other than in the usual hours. */
  dayOfWeek: number
  morningOpeningHours: string | null
  afternoonOpeningHours: string | null
  note: string | null
}

export type Shop = {
  id: string
  type: ShopTypeVariantType
  name: string
  description: string
  street: string
  city: string
  zip: string
  latitude: number
  longitude: number
  email: string | null
  phone: string | null
  managerEmail: string | null
  ordersEmail: string | null
  complaintEmail: string | null
  photos: string[]
  /** The large versions of `photos`, in the same order. */
  detailPhotos: string[]
  openHours: ShopOpenHour[]
  openHourChanges: ShopOpenHourChange[]
  services: { icon: string | null; name: string }[]
  metro: string | null
  bus: string | null
  car: string | null
  isActive: boolean
  favorite: boolean
}

export type ShopList = {
  items: Shop[]
}
