/** The records of a list that the shop may have left out, or left holes in: one odd record must not cost the others. */
export const getRecords = <Item>(list?: readonly Item[] | null): NonNullable<Item>[] =>
  Array.isArray(list) ? list.filter((item) => item !== null && item !== undefined) : []
