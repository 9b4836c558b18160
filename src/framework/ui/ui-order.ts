/** Stacking order of the children of the UI root. The login's background is at 0, below all. */
export enum UIOrder {
  /** All screens. */
  Layer = 1000,
  /** The loading mask with its spinner. */
  Loading = 2000,
  /** The loading page with its progress bar. */
  LoadingView = 3000,
  /** Floating texts. */
  Tips = 4000,
  TipBuildUpgrade = 5000,
  /** Items that fly to their counter. */
  tipRes = 6000,
}
