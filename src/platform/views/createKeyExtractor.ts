/** For a FlashList inside `RestWhenCovered`: one that has got shorter while it rested asks for the keys of rows that are gone. */
export const createKeyExtractor =
  <Row>(getId: (row: Row) => string) =>
  (row: Row | undefined, index: number) =>
    row ? getId(row) : `gone ${index}`
