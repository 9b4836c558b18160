/** State of one day of the first charge. */
export enum FirstChargeDay {
  Open = 1,
  Taken,
  /** Not paid for, or not reached yet. */
  Closed,
}
