/** Reads by a key that came from outside: "constructor" is none of the record's. */
export const getOwn = <Value>(record: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(record, key) ? record[key] : undefined
