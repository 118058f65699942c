/** Only web, telephone, e-mail, map and app store addresses are ever opened. */
export type Links = {
  canOpenURL(url: string): Promise<boolean>
  openURL(url: string): Promise<void>
  openSettings(): Promise<void>
  openStorePage(): Promise<void>
}
