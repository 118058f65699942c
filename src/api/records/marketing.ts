/** Written back whole, with the changed marks replaced. */
export type MarketingSettings = {
  ryxClubMember: boolean
  sendRyxClubInfo: boolean
  email: boolean
  sms: boolean
  questionnaires: boolean
  plimMagNews: boolean
}
