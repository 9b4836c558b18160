/** The pages of the four guards, in the order of their designs. */
export enum GuardPage {
  overview,
  formations,
  details,
  enhancement,
  smelting,
  equipping,
}
