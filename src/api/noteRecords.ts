type ListRead<Answer> = { data?: Answer; mutate: () => Promise<NoInfer<Answer> | undefined> }

/**
 * For `isCreated` of a write: notes the records of a list, and finds out afterwards whether there is a new one. `findIds`
 * gives those that the write could have created: a customer may have added others elsewhere since the list was read.
 */
export const noteRecords = <Answer, Created = true>(
  list: ListRead<Answer>,
  findIds: (answer: Answer) => string[],
  /** What the shop would have answered. */
  getAnswer?: (id: string) => Created,
) => {
  const known = list.data && findIds(list.data)

  return async () => {
    const answer = await list.mutate()
    const id = known && answer && findIds(answer).find((found) => !known.includes(found))
    return !!id && (getAnswer?.(id) ?? true)
  }
}
