/**
 * Numbers the banquet's pages; a button's parameter picks one by its value.
 */
export enum ActivityBanquetPage {
  Login = 0,
  Recharge = 1,
  Target = 2,
  Rank = 3,
  Daily = 4,
  Eighteen = 5,
}
