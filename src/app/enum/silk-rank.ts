/** Rankings of the silk road. */
export enum silkRankType {
  goldCamel = 0,
  silk = 1,
}

/** Pages of these rankings. */
export enum silkRankSubType {
  goldCamelR = 0,
  goldCamelW = 1,
  silkR = 2,
  silkAtkR = 3,
  silkW = 4,
  silkAtkW = 5,
}
