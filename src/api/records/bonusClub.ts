export type BonusClubTransactionItem = {
  /** Epoch milliseconds. */
  executed: number | string
  /** Negative for points taken off the account. */
  amount: number
  note: string
}
