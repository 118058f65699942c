/** A change sends the whole record back. */
export type MarketingSettings = {
  ryxClubMember: boolean
  sendRyxClubInfo: boolean
  email: boolean
  sms: boolean
  questionnaires: boolean
  plimMagNews: boolean
}
