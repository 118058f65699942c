export type Clipboard = {
  setString(text: string): Promise<void>
  getString(): Promise<string>
}
