/** The sorting orders of what stands directly in the toolkit's root. The login's backdrop, at 0, lies below all. */
export enum UIOrder {
  /** All screens. */
  Layer = 1000,
  /** The mask with a spinner. */
  Loading = 2000,
  /** The loading page with its bar. */
  LoadingView = 3000,
  /** Floating texts. */
  Tips = 4000,
  TipBuildUpgrade = 5000,
  /** Flying goods. */
  tipRes = 6000,
}
