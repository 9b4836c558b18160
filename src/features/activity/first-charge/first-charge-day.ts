/** How a day of the first charge stands. */
export enum FirstChargeDay {
  Open = 1,
  Taken,
  /** Not paid for, or still to come. */
  Closed,
}
