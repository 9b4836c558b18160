/** Pages of the four guards. The values are page indices of 类型. */
export enum GuardPage {
  overview,
  formations,
  details,
  enhancement,
  smelting,
  equipping,
}
