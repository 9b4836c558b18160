/** Titles of the reward popup. */
export enum effectHeadType {
  /** Free of charge. */
  miandan = 1,
  /** Replacement. */
  genghuan = 2,
  /** Obtained. */
  huode = 3,
  /** Purchase. */
  goumai = 4,
  /** Auction. */
  paimai = 5,
  /** Strengthening. */
  qianghua = 6,
  /** A hero gained a star. */
  shengxing = 7,
  /** Week card. */
  zhouka = 8,
  /** Forging. */
  duanzao = 9,
  /** Breakthrough. */
  tupo = 10,
}
