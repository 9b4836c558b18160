/** Kinds of the daily sign-in page. */
export enum WelfareCenterDailySignType {
  signNormal = 1,
  signSummom = 2,
}
